import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { ViewPullDown } from '#app/widgets/heroes/view-pull-down';

/** Lets the player choose his province and city. Each choice is sent to the server at once. */
export class HomeRegion {
  private readonly provinces = DI.Ref.RefMgrzoneProvinceRef.getRefAll();
  /** Cities of the selected province. */
  private cities: readonly RefRow<'zoneCityRef'>[] = [];

  constructor(
    provinceList: ViewPullDown,
    private readonly cityList: ViewPullDown,
  ) {
    const home = DI.Ref.RefMgrzoneCityRef.getRef('refId', homeCity());
    const province = this.provinces.findIndex(({ refId }) => refId === home?.provinceRefId);
    provinceList.init(
      this.provinces.map(({ name }) => name),
      (_name, index) => this.chooseProvince(index),
      province,
    );
    this.refreshCityList(province);
  }

  /**
   * Lists the cities of a province. Returns the selected one: the player's own if it is among them, or else the first.
   */
  private refreshCityList(province: number): RefRow<'zoneCityRef'> | undefined {
    this.cities = DI.Ref.RefMgrzoneCityRef.getTlRef('provinceRefId', this.provinces[province]?.refId);
    const own = this.cities.findIndex(({ refId }) => refId === homeCity());
    const chosen = this.cities.length ? Math.max(own, 0) : -1;
    this.cityList.init(
      this.cities.map(({ name }) => name),
      (_name, index) => this.chooseCity(this.cities[index]),
      chosen,
    );
    return this.cities[chosen];
  }

  private chooseProvince(index: number): void {
    this.chooseCity(this.refreshCityList(index));
  }

  private chooseCity(city: RefRow<'zoneCityRef'> | undefined): void {
    if (city) void DI.ModelMgr.ModelPlayerHead.CmdPlayerZoneCityAlterReqMsg(city.refId);
  }
}

function homeCity(): number | undefined {
  return DI.CacheMgr.getCmdPlayer()?.zoneCityRefId;
}

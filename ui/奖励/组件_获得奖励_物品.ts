import { goods, namesOnTeal } from './goods';

export default goods(namesOnTeal, { won: true });

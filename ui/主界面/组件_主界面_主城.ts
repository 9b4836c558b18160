export { city as default } from '../主城装饰/city';

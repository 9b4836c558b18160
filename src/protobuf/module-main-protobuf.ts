import { Schema } from '#framework/proto/schema';
import { schemaText } from './generated/schema';

/** Where the `protobuf` bundle begins: it brings the messages of the protocol. */
Schema.current = new Schema(schemaText);
console.log('module end protobuf');

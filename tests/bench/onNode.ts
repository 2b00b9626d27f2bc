// The first import of every benchmark that runs the client in Node: its code expects a host.
import '../../src/engine/nodeCanvas';
import { setHost } from '../../src/engine/host';
import { nodeHost } from '../../src/engine/nodeHost';

setHost(nodeHost);

global using Com.Tarvosk.Core.Frontend.Logger;
global using Com.Tarvosk.Core.Frontend.MessageHub;
global using Com.Tarvosk.Core.Frontend.StateChart;
global using Pallmere.Core;

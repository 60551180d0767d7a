global using Com.Tarvosk.Core.Frontend.Logger;
global using Com.Tarvosk.Core.Frontend.MessageHub;
global using Com.Tarvosk.Core.Frontend.StateChart;
global using Modules.Services.Base;
global using Modules.Services.TickProviders;
global using Modules.ZoneSimulation.Utils;

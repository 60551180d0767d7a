global using Modules.GameEnums;
global using Modules.ZoneSimulation;
global using Modules.ZoneSimulation.Actions;
global using Modules.ZoneSimulation.Data;
global using Modules.ZoneSimulation.Ids;
global using Modules.ZoneSimulation.Logic;
global using Modules.ZoneSimulation.Utils;
global using Pallmere.Core.Json;

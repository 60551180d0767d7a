global using System.Collections;
global using Com.Tarvosk.Core.Frontend.CoroutineProvider;
global using Com.Tarvosk.Core.Frontend.Logger;
global using Com.Tarvosk.Core.Frontend.MessageHub;
global using Modules.Services.TickProviders;
global using Modules.ZoneSimulation.Utils;
global using Pallmere.Engine;
global using Pallmere.Engine.Scenes;
global using Pallmere.Engine.Testing;
global using Pallmere.Game.Startup;
global using Pallmere.Shared.Lifecycle;

// One process has one window and one set of scenes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

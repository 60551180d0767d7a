global using System.Collections;
global using System.Numerics;
global using Com.Tarvosk.Core.Frontend.CoroutineProvider;
global using Com.Tarvosk.Core.Frontend.Logger;
global using Com.Tarvosk.Core.Frontend.MessageHub;
global using Com.Tarvosk.Core.Frontend.Ui;
global using Game.Views.UI;
global using Modules.Services.MessageHub;
global using Modules.Services.TickProviders;
global using Modules.ZoneSimulation.Utils;
global using Pallmere.Engine;
global using Pallmere.Engine.Canvas;
global using Pallmere.Engine.Canvas.Pictures;
global using Pallmere.Engine.Canvas.Pointers;
global using Pallmere.Engine.Canvas.Widgets;
global using Pallmere.Engine.Colliders;
global using Pallmere.Engine.Device;
global using Pallmere.Engine.Input;
global using Pallmere.Engine.Maths;
global using Pallmere.Engine.Rendering;
global using Pallmere.Engine.Scenes;
global using Pallmere.Engine.Testing;
global using Pallmere.Engine.Tweens;
global using Pallmere.Game.Startup;
global using Pallmere.Game.Ui.Services;
global using Pallmere.Shared.Lifecycle;
global using Pallmere.Shared.Ui.Templates;
global using Pallmere.Shared.Ui.ViewTypes;
global using Views.UI;

// One process has one window and one set of scenes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

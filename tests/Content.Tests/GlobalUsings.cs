global using System.Collections;
global using System.Numerics;
global using Com.Tarvosk.Core.Frontend.Localization;
global using Com.Tarvosk.Core.Frontend.Ui;
global using Pallmere.Content.Art;
global using Pallmere.Engine;
global using Pallmere.Engine.Assets;
global using Pallmere.Engine.Canvas;
global using Pallmere.Engine.Canvas.Layouts;
global using Pallmere.Engine.Canvas.Typography;
global using Pallmere.Engine.Canvas.Widgets;
global using Pallmere.Engine.Maths;
global using Pallmere.Engine.Scenes;
global using Pallmere.Engine.Testing;
global using Pallmere.Game.Startup;
global using Pallmere.Shared.Ui.Templates;

// One process has one window and one set of scenes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

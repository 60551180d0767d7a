global using System.Collections;
global using System.Numerics;
global using Com.Tarvosk.Core.Frontend.AssetReferenceSystem;
global using Com.Tarvosk.Core.Frontend.CoroutineProvider;
global using Com.Tarvosk.Core.Frontend.Localization;
global using Com.Tarvosk.Core.Frontend.Logger;
global using Com.Tarvosk.Core.Frontend.MessageHub;
global using Com.Tarvosk.Core.Frontend.StateChart;
global using Com.Tarvosk.Core.Frontend.Ui;
global using Game.Shared;
global using Modules.GameEnums;
global using Modules.Services.Base;
global using Modules.Services.TickProviders;
global using Modules.ZoneSimulation.Ids;
global using Modules.ZoneSimulation.Utils;
global using Pallmere.Core.Json;
global using Pallmere.Core.Tests.Logging;
global using Pallmere.Engine;
global using Pallmere.Engine.Animations;
global using Pallmere.Engine.Assets;
global using Pallmere.Engine.Canvas;
global using Pallmere.Engine.Canvas.Layouts;
global using Pallmere.Engine.Canvas.Pictures;
global using Pallmere.Engine.Canvas.Pointers;
global using Pallmere.Engine.Canvas.Typography;
global using Pallmere.Engine.Canvas.Widgets;
global using Pallmere.Engine.Device;
global using Pallmere.Engine.Maths;
global using Pallmere.Engine.Rendering;
global using Pallmere.Engine.Routines;
global using Pallmere.Engine.Scenes;
global using Pallmere.Engine.Testing;
global using EngineLogLevel = Pallmere.Engine.LogLevel;
global using Key = Modules.GameEnums.ZoneTypeNames.Key;

// One process has one window, one set of scenes and one log.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

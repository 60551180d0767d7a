global using System.Collections;
global using System.Numerics;
global using Pallmere.Engine.Assets;
global using Pallmere.Engine.Canvas;
global using Pallmere.Engine.Canvas.Layouts;
global using Pallmere.Engine.Canvas.Lists;
global using Pallmere.Engine.Canvas.Pictures;
global using Pallmere.Engine.Canvas.Pointers;
global using Pallmere.Engine.Canvas.Typography;
global using Pallmere.Engine.Canvas.Widgets;
global using Pallmere.Engine.Colliders;
global using Pallmere.Engine.Device;
global using Pallmere.Engine.Input;
global using Pallmere.Engine.Maths;
global using Pallmere.Engine.Rendering;
global using Pallmere.Engine.Routines;
global using Pallmere.Engine.Scenes;
global using Pallmere.Engine.Testing;

// One process has one window and one set of scenes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

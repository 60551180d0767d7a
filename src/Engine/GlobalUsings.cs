global using System.Diagnostics.CodeAnalysis;
global using System.Numerics;
global using Pallmere.Engine.Device;
global using Pallmere.Engine.Input;
global using Pallmere.Engine.Maths;
global using Pallmere.Engine.Rendering;
global using Pallmere.Engine.Routines;
global using Pallmere.Engine.Scenes;

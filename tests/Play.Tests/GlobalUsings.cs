global using Pallmere.Content;
global using Pallmere.Content.Startup;
global using Pallmere.Desktop;
global using Pallmere.Engine.Testing;

// One process has one window and one set of scenes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

global using Pallmere.Content.Art;
global using Pallmere.Content.Farm;
global using Pallmere.Content.People;
global using Pallmere.Content.Player;
global using Pallmere.Content.Stages;
global using Pallmere.Content.Startup;
global using Pallmere.Content.Ui;
global using Pallmere.Content.World;
global using Pallmere.Engine.Testing;

// One process has one window and one set of scenes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

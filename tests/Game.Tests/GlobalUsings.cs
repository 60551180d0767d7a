global using Pallmere.Content.Ui;
global using Pallmere.Engine.Testing;

// One process has one window and one set of scenes.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

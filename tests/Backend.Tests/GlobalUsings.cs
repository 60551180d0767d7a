global using Pallmere.Backend.Chat;
global using Pallmere.Backend.Portal;
global using Pallmere.Backend.SignOn;
global using Pallmere.Core.Tests.Logging;
global using Pallmere.TestServer;

// One process has one set of scenes and one log.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

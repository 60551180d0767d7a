/*
 * Checks that registering the generated formats twice keeps the same resolver, and that the
 * resolver can then read an id from an object with its key.
 */
using Modules.ZoneSimulation.Ids;
using Pallmere.Core.Json;
using Pallmere.Shared.Json;

namespace Pallmere.Shared.Tests.Json;

public class GeneratedJsonInitializerTests
{
    [Fact]
    public void Start_up_registers_the_records_once()
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        var resolver = StreamingJson.Resolver;
        GeneratedJsonInitializer.InitializeGeneratedResolver();

        Assert.Same(resolver, StreamingJson.Resolver);
        Assert.Equal(7, StreamingJson.Deserialize<EntityId>("""{"Key":7}""").Key);
    }
}

using Modules.ZoneSimulation.Json;
using Pallmere.Core.Json;

namespace Pallmere.Shared.Json;

/// <summary>Makes the streaming reader try the generated formats first. This runs at start-up, before any design data is read.</summary>
public static class GeneratedJsonInitializer
{
    private static bool _initialized;

    public static void InitializeGeneratedResolver()
    {
        if (_initialized)
            return;

        StreamingJson.Resolver = new CompositeResolver(Utf8GeneratedResolver.Instance, EnumResolver.Instance, BuiltInResolver.Instance);
        _initialized = true;
    }
}

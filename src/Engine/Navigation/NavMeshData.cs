namespace Pallmere.Engine.Navigation;

/// <summary>Where figures can walk. It has one level: of two grounds above one another the upper counts.</summary>
public sealed class NavMeshData
{
    private static int _lastVersion;

    private readonly NavGridBuilder _builder;

    public NavMeshData()
    {
        _builder = new NavGridBuilder(Grid);
        Finder = new PathFinder(Grid);
    }

    internal NavGrid Grid { get; } = new();

    internal PathFinder Finder { get; }

    /// <summary>Differs after every rebuild, and from that of all other meshes.</summary>
    internal int Version { get; private set; }

    /// <summary>Ground outside the bounds is left out. An obstacle blocks all that lies under it.</summary>
    public void Rebuild(NavMeshBuildSettings settings, IReadOnlyList<NavMeshBuildSource> sources, Bounds bounds)
    {
        _builder.Build(settings, sources, bounds);
        Version = ++_lastVersion;
    }
}

namespace Pallmere.Engine.Navigation;

/// <summary>
/// The area in which figures can walk. It has only one level: where two grounds lie one above the other, the upper one counts.
/// </summary>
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

    /// <summary>A number that changes with every rebuild and is unique among all meshes.</summary>
    internal int Version { get; private set; }

    /// <summary>Builds the mesh again. Ground outside the bounds is left out. An obstacle blocks everything below it.</summary>
    public void Rebuild(NavMeshBuildSettings settings, IReadOnlyList<NavMeshBuildSource> sources, Bounds bounds)
    {
        _builder.Build(settings, sources, bounds);
        Version = ++_lastVersion;
    }
}

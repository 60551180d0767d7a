/*
 * Times building a navigation mesh from one walkable ground box and 600 seeded obstacles, and
 * finding a path between opposite corners of that ground. Scatter makes _ground the active mesh
 * and builds it once, because Path needs a finished mesh even when Rebuild isn't being measured.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Pallmere.Engine.Maths;
using Pallmere.Engine.Navigation;

namespace Pallmere.Benchmarks;

/// <summary>What do a rebuild and a path right across cost, on a stage of 96 x 96 cells with 600 obstacles?</summary>
[MemoryDiagnoser]
public class Navigation
{
    private readonly List<NavMeshBuildSource> _sources = [NavMeshBuildSource.Box(new(24, -0.5f, 24), new(48, 1, 48), AreaType.Walkable)];
    private readonly NavMeshData _ground = new();
    private readonly NavMeshPath _path = new();

    [GlobalSetup]
    public void Scatter()
    {
        var random = new Random(1);
        for (var i = 0; i < 600; i++)
        {
            var place = new Vector3(random.Range(2, 46), 0, random.Range(2, 46));
            // The first 12 obstacles have sides of 5, the other 588 sides of 0.5.
            _sources.Add(NavMeshBuildSource.Box(place, new Vector3(i < 12 ? 5 : 0.5f), AreaType.NotWalkable));
        }

        NavMesh.Active = _ground;
        Rebuild();
    }

    [Benchmark(Baseline = true)]
    public void Rebuild() => _ground.Rebuild(new NavMeshBuildSettings(), _sources, new Bounds(default, new Vector3(96, 1, 96)));

    [Benchmark]
    public bool Path() => NavMesh.CalculatePath(new Vector3(0.5f, 0, 0.5f), new Vector3(47.5f, 0, 47.5f), _path);
}

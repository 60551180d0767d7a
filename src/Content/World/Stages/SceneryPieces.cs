using Game.Audio;

namespace Pallmere.Content.World;

/// <summary>What the sceneries of all stages are made of.</summary>
public static class SceneryPieces
{
    /// <summary>Sun, sky, fog and music. The weather comes from the stage's design.</summary>
    public static SceneObject Air() => Air(song: null);

    /// <inheritdoc cref="Air()"/>
    public static SceneObject Air(AudioContainer? song, bool isSnowy = false)
    {
        var air = new SceneObject("Air");
        var sun = new SceneObject("Sun", air).Add<Light>();
        air.Add(new SunLightView { Light = sun });
        air.Add(new StageMusic { Song = song });
        new SceneObject("Sky", air).Add(new SkyRenderer { Material = Materials.Sky });
        FogObjects.Build(isSnowy).SetParent(air);
        return air;
    }

    /// <summary>What is always there to hear on a stage, under its music.</summary>
    public static Func<SceneObject> Ambience(AudioContainer bed) => () =>
        new SceneObject("Ambience").Add(new StageAmbience { Bed = bed }).SceneObject;

    /// <summary>Land that can be seen, clicked and painted on.</summary>
    public static SceneObject Land(GroundPainter ground, Vector3 corner, float hiddenBelow = float.NegativeInfinity)
    {
        var land = new SceneObject("Land") { Layer = WorldLayers.Ground, Transform = { LocalPosition = corner } };
        land.Add(new TerrainView { Terrain = land.Add(new TerrainSurface { Painter = ground, HiddenBelow = hiddenBelow }) });
        land.Add<TerrainCollider>();
        return land;
    }

    /// <summary>Water over all of the land that lies below the level, which counts from the land's corner.</summary>
    public static void Flood(SceneObject land, TerrainData data, float level, int cells)
    {
        var sea = Water(land, Materials.DeepWater);
        sea.Mesh = sea.Own(WaterMesh.Build(data, level, cells, deep: true));
        Water(land, Materials.Water).SceneObject.Add(new ShallowWater { Land = data, Level = level, Cells = cells });
    }

    /// <summary>Shows no water before it has a mesh.</summary>
    public static MeshRenderer Water(SceneObject parent, Material material) =>
        new SceneObject("Water", parent) { Layer = WorldLayers.Water }.Add(new MeshRenderer { Material = material, CastsShadows = false });

    /// <summary>The level cells of a grid that characters can walk on.</summary>
    public static SceneObject Floor(Vector3 corner, int width, int height, Func<int, int, bool> isWalkable)
    {
        var mesh = new MeshBuilder();
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var from = x;
                while (x < width && isWalkable(x, y))
                    x++;
                if (x > from)
                    mesh.Quad(At(from, y), At(from, y + 1), At(x, y + 1), At(x, y), Color.White);
            }
        }

        var floor = new SceneObject("Floor") { Transform = { LocalPosition = corner } };
        floor.Add(new AddNavMesh { NavMesh = floor.Add(new MeshCollider { Mesh = mesh.Build() }) });
        return floor;

        static Vector3 At(int x, int y) => new Vector3(x, 0, y) * Cell.WorldSize;
    }

    private sealed class StageAmbience : Component
    {
        [Install] public AudioService AudioService = null!;

        public required AudioContainer Bed { get; init; }

        protected override void OnStarted() => Bed.Play(
            SceneObject.Add(new AudioSource { Group = AudioService.AudioMixer.FindGroup(nameof(AudioChannel.Ambient)) }), 0, loop: true);
    }

    private sealed class StageMusic : Component
    {
        [Install] public IAudioService AudioService = null!;
        [Install] public IStoryProgress StoryProgress = null!;

        public AudioContainer? Song { get; init; }

        protected override void OnStarted()
        {
            SceneObject.Add(new BackgroundMusicComponent { MusicContainer = Song ?? AudioService.DefaultMusic });
            if (StoryProgress.FeastSong is { } song)
                AudioService.PlayMusic(song, 0, AudioBlendMode.CrossFade);
        }
    }
}

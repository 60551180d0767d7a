using Game.Audio;

namespace Pallmere.Content.World;

/// <summary>Creates the pieces from which the sceneries of all stages are built.</summary>
public static class SceneryPieces
{
    /// <summary>Creates the sun, the sky, the fog and the music. The weather comes from the design of the stage.</summary>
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

    /// <summary>Creates the background sound of a stage, which plays in addition to its music.</summary>
    public static Func<SceneObject> Ambience(AudioContainer bed) => () =>
        new SceneObject("Ambience").Add(new StageAmbience { Bed = bed }).SceneObject;

    /// <summary>Creates land that can be clicked and painted.</summary>
    public static SceneObject Land(GroundPainter ground, Vector3 corner, float hiddenBelow = float.NegativeInfinity)
    {
        var land = new SceneObject("Land") { Layer = WorldLayers.Ground, Transform = { LocalPosition = corner } };
        land.Add(new TerrainView { Terrain = land.Add(new TerrainSurface { Painter = ground, HiddenBelow = hiddenBelow }) });
        land.Add<TerrainCollider>();
        return land;
    }

    /// <summary>Covers all parts of the land with water that are below the level. The level is relative to the land's corner.</summary>
    public static void Flood(SceneObject land, TerrainData data, float level, int cells)
    {
        var sea = Water(land, Materials.DeepWater);
        sea.Mesh = sea.Own(WaterMesh.Build(data, level, cells, deep: true));
        Water(land, Materials.Water).SceneObject.Add(new ShallowWater { Land = data, Level = level, Cells = cells });
    }

    /// <summary>Creates a surface for water, which is invisible until it has a mesh.</summary>
    public static MeshRenderer Water(SceneObject parent, Material material) =>
        new SceneObject("Water", parent) { Layer = WorldLayers.Water }.Add(new MeshRenderer { Material = material, CastsShadows = false });

    /// <summary>Creates the level ground of a grid on which characters can walk.</summary>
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

    /// <summary>Plays a song while the scenery around it covers the stage, and then the stage's own music again.</summary>
    public sealed class InterludeMusic : Component
    {
        [Install] public AudioService AudioService = null!;

        public required AudioContainer Song { get; init; }

        protected override void OnEnabled() => AudioService.PlayMusic(Song, 0, AudioBlendMode.CrossFade);

        protected override void OnDisabled()
        {
            // The game may be shutting down.
            if (AudioService.IsActive)
                LoadedScenes.FindAll<StageMusic>().ForEach(static stage => stage.Play());
        }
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

        private AudioContainer? Own => Song ?? AudioService.DefaultMusic;

        public void Play() => AudioService.PlayMusic(StoryProgress.FeastSong ?? Own, 0, AudioBlendMode.CrossFade);

        protected override void OnStarted()
        {
            SceneObject.Add(new BackgroundMusicComponent { MusicContainer = Own });
            if (StoryProgress.FeastSong != null)
                Play();
        }
    }
}

namespace Pallmere.Game.World;

public sealed class SpriteGeneratorServiceState : IServiceData
{
    /// <summary>The studio, which is created when the first picture is taken.</summary>
    public RenderToTextureComponentBase? RenderToTextureRig { get; set; }

    public Dictionary<Key, Texture> TextureCache { get; } = [];
    public Dictionary<Key, Sprite> SpriteCache { get; } = [];
    public List<CaptureTask> Tasks { get; } = [];
    public CaptureTask? CurrentTask { get; set; }
    public Action? CacheClearedCallback { get; set; }
}

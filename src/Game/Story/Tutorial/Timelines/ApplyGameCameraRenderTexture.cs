namespace Pallmere.Game.Story;

/// <summary>Lets a camera of a cinematic draw into the picture of the game camera, whatever its size is.</summary>
[Spare]
public sealed class ApplyGameCameraRenderTexture : Component
{
    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public GameWorldRenderTextureService RenderTextureService = null!;

    public required Camera Camera { get; init; }

    protected override void OnStarted()
    {
        ReferenceService.AddCinematicCamera(Camera);
        RenderTextureService.ReassignRenderTexturesToCamera(Camera);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceService.IsActive)
            ReferenceService.RemoveCinematicCamera(Camera);
    }
}

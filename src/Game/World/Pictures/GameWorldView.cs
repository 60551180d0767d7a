/*
 * Shows the world's picture in a UI image. SetInitialData registers the view with
 * GameWorldRenderTextureService, which calls UpdateTexture at once and whenever the picture is
 * created or resized, until OnUnloaded unregisters it.
 */
namespace Pallmere.Game.World;

/// <summary>The screen behind all others. It shows the picture of the 3D world.</summary>
public sealed class GameWorldView : GameUiView, IGameWorldView
{
    private RenderTargetImage _gameWorldRenderImage = null!;

    [Install] public GameWorldRenderTextureService GameWorldRenderTextureService = null!;

    public override void SetInitialData(IUiData? data)
    {
        SceneObject.GetInParents<UiCanvas>()!.IsBackdrop = true;
        GameWorldRenderTextureService.Register(this);
    }

    public void UpdateTexture(RenderTarget? texture)
    {
        // Created on the first call, which comes from Register, and reused afterwards.
        _gameWorldRenderImage ??= SceneObject.Add(new RenderTargetImage { RaycastTarget = false });
        _gameWorldRenderImage.Target = texture;
        _gameWorldRenderImage.Enabled = texture != null;
    }

    protected override void OnUnloaded()
    {
        GameWorldRenderTextureService.UnRegister(this);
        base.OnUnloaded();
    }
}

namespace Pallmere.Game.World;

/// <summary>A screen that shows the picture of the world.</summary>
public interface IGameWorldView
{
    /// <summary>Sets the picture. Null hides it.</summary>
    void UpdateTexture(RenderTarget? texture);
}

public interface IGameWorldRenderTextureService : IBaseService
{
    /// <summary>The size of the world's picture in pixels, or (0, 0) if there is none.</summary>
    (int X, int Y) RenderSize { get; }
    (int X, int Y) ViewportSize { get; }
    float ResolutionScaleFactor { get; }
    bool IsClamped { get; }

    void SetViewportSize((int X, int Y) viewPortSize);

    /// <summary>Changes the given limits and keeps the others.</summary>
    void SetResolutionLimits(int? settingMaxPixelWidth, float? scaleFactor, (int X, int Y)? minimumRenderResolution);
}

public sealed class GameWorldRenderTextureServiceState : IServiceData
{
    /// <summary>The target with colours and depth. It is created as soon as its size isn't zero.</summary>
    public RenderTarget? RenderTexture { get; set; }

    /// <summary>The size of the screen in pixels.</summary>
    public (int X, int Y) ViewportSize { get; set; }

    /// <summary>The smallest resolution that the scale factor can cause.</summary>
    public (int X, int Y) MinimumResolution { get; set; }

    public float ResolutionScaleFactor { get; set; } = 1;
    public IGameWorldView? GameWorldView { get; set; }

    /// <summary>The greatest width. It is 0 until the first limits are set, and there is no picture until then.</summary>
    public int MaxWidth { get; set; }
}

/// <summary>Lets the cameras of the world draw into their own picture, whose size depends on the screen and the device's speed.</summary>
public sealed class GameWorldRenderTextureService : BaseService<GameWorldRenderTextureServiceState>, IGameWorldRenderTextureService
{
    public const string ColorTextureName = "GameCameraTexture";
    public const string DepthTextureName = "GameCameraDepthTexture";

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IUiServiceWrapper UiService = null!;

    /// <summary>The screen that shows the picture. The picture is drawn even if there is none.</summary>
    public UiViewType? GameWorldView { get; init; }

    public (int X, int Y) RenderSize => State.RenderTexture is { } texture ? (texture.Width, texture.Height) : default;

    public (int X, int Y) ViewportSize => State.ViewportSize;

    public float ResolutionScaleFactor => State.ResolutionScaleFactor;

    public bool IsClamped => State.MaxWidth != GetCurrentMaxWidth();

    public RenderTarget? RenderTexture => State.RenderTexture;

    public Texture? DepthTexture => State.RenderTexture?.Depth;

    public int MaxWidth => State.MaxWidth;

    public void SetViewportSize((int X, int Y) viewPortSize)
    {
        State.ViewportSize = viewPortSize;
        UpdateTextures();
    }

    public void SetResolutionLimits(int? settingMaxPixelWidth, float? scaleFactor, (int X, int Y)? minimumRenderResolution)
    {
        State.MaxWidth = settingMaxPixelWidth ?? State.MaxWidth;
        State.ResolutionScaleFactor = scaleFactor ?? State.ResolutionScaleFactor;
        State.MinimumResolution = minimumRenderResolution ?? State.MinimumResolution;
        UpdateTextures();
    }

    public int GetCurrentMaxWidth() => ApplicationHelper.IsWebGL() ? Math.Min(State.MaxWidth, State.ViewportSize.X) : State.MaxWidth;

    public float GetCurrentScaleFactor()
    {
        var scale = State.ResolutionScaleFactor;
        var view = State.ViewportSize;
        var least = State.MinimumResolution;
        if (MathF.Round(scale * view.X) <= least.X || MathF.Round(scale * view.Y) <= least.Y)
            scale = Math.Min(Math.Max(least.X / (float)view.X, least.Y / (float)view.Y), 1);
        return Math.Min(scale, Gpu.LargestTexture / (float)Math.Max(view.X, view.Y));
    }

    public void ReassignRenderTexturesToCamera(Camera camera) => camera.Target = IsActive ? State.RenderTexture : null;

    public void Register(IGameWorldView gameWorldView)
    {
        State.GameWorldView = gameWorldView;
        gameWorldView.UpdateTexture(State.RenderTexture);
    }

    /// <summary>Screens are unloaded some time after they are closed, and the service may have stopped by then.</summary>
    public void UnRegister(IGameWorldView gameWorldView)
    {
        if (IsActive && State.GameWorldView == gameWorldView)
            State.GameWorldView = null;
    }

    protected override void StartService()
    {
        if (GameWorldView != null)
            UiService.OpenUi(GameWorldView);
    }

    protected override void StopService()
    {
        if (GameWorldView != null)
            UiService.CloseUi(GameWorldView);
        AssignToAllCameras(null);
        State.RenderTexture?.Dispose();
        State.RenderTexture = null;
    }

    private void UpdateTextures()
    {
        if (State.ViewportSize.X <= 0 || State.ViewportSize.Y <= 0)
            return;
        var scale = GetCurrentScaleFactor();
        var width = (int)MathF.Round(scale * State.ViewportSize.X);
        var height = (int)MathF.Round(scale * State.ViewportSize.Y);
        var widest = GetCurrentMaxWidth();
        if (width > widest)
            (width, height) = (widest, (int)(height / (float)width * widest));
        var kept = State.RenderTexture?.Samples == WorldRenderer.Samples ? State.RenderTexture : null;
        if (width <= 0 || height <= 0 || kept != null && RenderSize == (width, height))
            return;

        if (kept == null)
            State.RenderTexture?.Dispose();
        kept?.Resize(width, height);
        State.RenderTexture = kept ?? new RenderTarget(width, height, WorldRenderer.Samples, isSmooth: false) { Name = ColorTextureName };
        State.RenderTexture.Depth.Name = DepthTextureName;
        ShaderGlobals.Values.Set(GlobalShaderUtils.CameraDepthTexturePropId, State.RenderTexture.Depth);
        AssignToAllCameras(State.RenderTexture);
        // A world that is paused behind a screen doesn't draw, so its last picture would be lost. It has to be drawn once more.
        if (GameWorldReferenceService.GameCamera?.Camera is { Enabled: false } resting)
            resting.Draw();
        State.GameWorldView?.UpdateTexture(State.RenderTexture);
    }

    private void AssignToAllCameras(RenderTarget? target)
    {
        foreach (var camera in GameWorldReferenceService.CinematicCameras)
            camera.Target = target;
        if (GameWorldReferenceService.GameCamera is not { } gameCamera)
            return;
        gameCamera.Camera.Target = target;
        gameCamera.BuildingHighlightCamera.Target = target;
    }
}

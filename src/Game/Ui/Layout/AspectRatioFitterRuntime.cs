namespace Pallmere.Game.Ui;

/// <summary>Covers its parent with a picture that keeps its shape. The picture exceeds the parent along one axis.</summary>
[Spare]
public sealed class AspectRatioFitterRuntime : Component, IResizeObserver
{
    /// <summary>The width divided by the height, which is used until there is a picture.</summary>
    private float _aspectRatio = 1;

    public void AdeptToAspectRatio()
    {
        if (Get<Image>()?.Sprite is { } picture)
            _aspectRatio = picture.Size.X / picture.Size.Y;
        var own = (Rectangle)Transform;
        var room = (SceneObject.Parent?.Transform as Rectangle)?.Size ?? Vector2.Zero;
        own.AnchorMin = Vector2.Zero;
        own.AnchorMax = Vector2.One;
        own.AnchoredPosition = Vector2.Zero;
        own.SizeDelta = room.Y * _aspectRatio < room.X
            ? new Vector2(0, room.X / _aspectRatio - room.Y)
            : new Vector2(room.Y * _aspectRatio - room.X, 0);
    }

    /// <summary>The player may change the shape of the window.</summary>
    public void OnResized()
    {
        if (IsRunning)
            AdeptToAspectRatio();
    }

    protected override void OnStarted() => AdeptToAspectRatio();
}

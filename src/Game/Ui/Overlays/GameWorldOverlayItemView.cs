namespace Pallmere.Game.Ui;

/// <summary>
/// A bubble over a world object. Its root lies on the object's point. It is reused for other objects of its type, and what it subscribes
/// to on the hub in its own name ends when it is hidden.
/// </summary>
public abstract class GameWorldOverlayItemView : Component, IEntityId
{
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>What is seen of it; its first child unless the template names another.</summary>
    [UiRef(Optional = true)] public Rectangle? Content;
    public bool PreventOverlapping;

    /// <summary>The other one of two that overlap gives way alone.</summary>
    public bool IsPinned;

    /// <summary>Canvas units that it keeps clear.</summary>
    public int OverlayRadius;

    /// <summary>Set before <see cref="Setup"/>.</summary>
    public GameWorldOverlayView.OverlayId OverlayId { get; set; }

    public EntityId EntityId => OverlayId.EntityId;

    /// <summary>What its content covers, from the canvas's middle.</summary>
    public Rect? Area
    {
        get
        {
            if (Content is not { } content)
                return null;
            var (place, inside, scale) = (Transform.LocalPosition, content.LocalPosition, Transform.LocalScale.X);
            return new Rect(
                new Vector2(place.X, place.Y) + (new Vector2(inside.X, inside.Y) + content.Rect.Min) * scale, content.Size * scale);
        }
    }

    /// <summary>Each time it comes on the screen, when it is switched on already.</summary>
    public abstract void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData);

    /// <summary>Right before it is hidden.</summary>
    public virtual void OnClose() { }

    public virtual void Reposition(Vector2 positionOffset) => Content?.LocalPosition += new Vector3(positionOffset, 0);

    protected override void OnCreated() => Content ??= SceneObject.Children is [var first, ..] ? (Rectangle)first.Transform : null;

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }
}

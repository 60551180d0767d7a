namespace Pallmere.Game.Ui;

/// <summary>
/// A bubble over a world object. Its root is at the object's place on the screen. Bubbles are reused for other objects, and their
/// subscriptions end when they are hidden.
/// </summary>
public abstract class GameWorldOverlayItemView : Component, IEntityId
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    /// <summary>The visible part of the bubble. This is the first child, unless the template names another one.</summary>
    [UiRef(Optional = true)] public Rectangle? Content;
    public bool PreventOverlapping;

    /// <summary>Whether the bubble never moves. If it overlaps another one, only the other one moves.</summary>
    public bool IsPinned;

    /// <summary>The radius in canvas units within which other bubbles are pushed away.</summary>
    public int OverlayRadius;

    /// <summary>The id, which is set before <see cref="Setup"/> is called.</summary>
    public GameWorldOverlayView.OverlayId OverlayId { get; set; }

    public EntityId EntityId => OverlayId.EntityId;

    /// <summary>Whether the bubble has opened into a card, which nothing may cover.</summary>
    public virtual bool IsCard => false;

    /// <summary>Whether the player has opened the bubble by choosing something, so that no notice may cover it.</summary>
    public virtual bool IsInUse => WorldObjectSelectionService.IsSelected(EntityId);

    /// <summary>The area that the bubble covers, measured from the centre of the canvas.</summary>
    public Rect? Area
    {
        get
        {
            if (Content is not { } content)
                return null;
            var place = Transform.LocalPosition;
            var inside = content.LocalPosition;
            var scale = Transform.LocalScale.X;
            return new Rect(
                new Vector2(place.X, place.Y) + (new Vector2(inside.X, inside.Y) + content.Rect.Min) * scale, content.Size * scale);
        }
    }

    /// <summary>
    /// Called each time the bubble comes into view, after it was switched on, and when its data has changed while it is on the screen.
    /// </summary>
    public abstract void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData);

    /// <summary>Called just before the bubble is hidden.</summary>
    public virtual void OnClose() { }

    public virtual void Reposition(Vector2 positionOffset) => Content?.LocalPosition += new Vector3(positionOffset, 0);

    protected override void OnCreated() => Content ??= SceneObject.Children is [var first, ..] ? (Rectangle)first.Transform : null;

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }
}

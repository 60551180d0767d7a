namespace Pallmere.Game.Hud;

/// <summary>A short text that floats upwards. At the side of the window it moves inwards until it is whole.</summary>
public sealed class NotificationTextView : Component, ILateUpdate
{
    [UiRef] public Label NotificationText = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SimpleUiAnimation Animation = null!;
    [UiRef] public Rectangle Plate = null!;

    /// <summary>The distance between two texts, in canvas units.</summary>
    private const float Gap = 12;

    /// <summary>The distance from the sides of the window, in canvas units.</summary>
    private const float Margin = 24;

    private Vector3 _initialPosition;

    public void Show(ShowNotificationTextEvent notice, Action<NotificationTextView> onAnimationEnd, Vector3 position, TextSettings settings)
    {
        SceneObject.ActiveSelf = true;
        SceneObject.SiblingIndex = int.MaxValue;
        Transform.LocalPosition = _initialPosition = position;
        Icon.SceneObject.ActiveSelf = notice.Icon != default;
        Icon.ZoneType = notice.Icon;

        NotificationText.Text = settings.TextLocaKeyOverrides is []
            ? notice.Text
            : Loca.GetText(Luck.Dice.Pick(settings.TextLocaKeyOverrides));
        NotificationText.Style = NotificationText.Style with { Size = settings.FontSize };
        NotificationText.Color = settings.Colors[0];
        NotificationText.BottomColor = settings.Colors is [_, var bottom, ..] ? bottom : null;

        Animation.Duration = notice.FloatingTime > 0 ? notice.FloatingTime : settings.Duration;
        Animation.DistanceY = settings.MoveDistanceYPerSecond * Animation.Duration;
        Animation.OnAnimationFinished = () => onAnimationEnd(this);
        Animation.Play(backwards: false);
    }

    public void LateUpdate()
    {
        var room = MathF.Max(0, (((Rectangle)SceneObject.Parent!.Transform).Size.X - Plate.Size.X) / 2 - Margin);
        Transform.LocalPosition = _initialPosition with { X = Math.Clamp(_initialPosition.X, -room, room) };
    }

    public void Hide()
    {
        Animation.Stop(reset: true);
        SceneObject.ActiveSelf = false;
    }

    /// <summary>Returns whether a text that begins at the position would lie on this one.</summary>
    public bool Covers(Vector3 position)
    {
        var text = (Rectangle)Animation.Transform;
        var way = position - _initialPosition;
        return MathF.Abs(way.X) < 1 && MathF.Abs(way.Y - text.LocalPosition.Y) < text.Size.Y + Gap;
    }

    public bool HasEventMatchingData(ShowNotificationTextEvent notice, Vector3 position) =>
        NotificationText.Text == notice.Text && Vector3.DistanceSquared(_initialPosition, position) < 1e-10f;
}

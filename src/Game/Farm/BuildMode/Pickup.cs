namespace Pallmere.Game.Farm;

/// <summary>Raises the view of an object above its cells, and sets it down again.</summary>
public sealed class Pickup : Component
{
    /// <summary>The seconds that this takes.</summary>
    public const float Duration = 0.25f;

    private Tween? _move;

    public static void PlayPickupAnimation(WorldObjectComponent subject, float height, float duration) =>
        (subject.ViewParent.Get<Pickup>() ?? subject.ViewParent.Add<Pickup>()).MoveTo(height, duration);

    private void MoveTo(float height, float duration)
    {
        _move?.Kill();
        if (duration <= 0)
        {
            SetHeight(height);
            return;
        }

        _move = Tween.Value(Transform.LocalPosition.Y, height, duration, SetHeight).For(this);
        _move.Play();
    }

    private void SetHeight(float height) => Transform.LocalPosition = Transform.LocalPosition with { Y = height };
}

namespace Pallmere.Game.Ui;

/// <summary>Shrinks while it is pressed and wobbles when it is let go.</summary>
[Spare]
public sealed class WiggleGameObject : Component, IPressHandler
{
    /// <summary>The duration of the shrinking in seconds.</summary>
    public float ScaleDuration = 0.1f;

    /// <summary>The scale of the pressed object.</summary>
    public Vector3 ScaleFactors = new(0.9f);

    /// <summary>The scale during a wiggle, which begins at 0 and ends at 1.</summary>
    public KeyCurve WiggleCurve = KeyCurve.Smooth((0, 0.9f), (0.3f, 1.1f), (0.65f, 0.97f), (1, 1));

    /// <summary>The number of wiggles per second.</summary>
    public float WigglingSpeed = 3;

    public void OnPointerDown(PointerData pointer) => Shrink();

    public void OnPointerUp(PointerData pointer) => StartWiggle();

    public void Shrink()
    {
        StopWiggle();
        Transform.TweenScale(ScaleFactors, ScaleDuration).For(this).Play();
    }

    public void StartWiggle()
    {
        Tween.KillAll(this);
        Tween.Value(0, 1, 1 / WigglingSpeed, position => Transform.LocalScale = new Vector3(WiggleCurve.At(position)))
            .With(Eases.Linear).For(this).Then(StopWiggle).Play();
    }

    public void StopWiggle()
    {
        Tween.KillAll(this);
        Transform.LocalScale = Vector3.One;
    }

    protected override void OnEnabled() => StopWiggle();

    protected override void OnDisabled() => StopWiggle();
}

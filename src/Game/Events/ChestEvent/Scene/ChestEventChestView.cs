namespace Pallmere.Game.Events;

/// <summary>A chest on the path. It appears, glitters, and then either opens or vanishes. Each of its effects is optional.</summary>
public sealed class ChestEventChestView : Component
{
    private const float LidSeconds = 0.35f;

    private Tween? _lidTween;

    /// <summary>The lid, which turns about its x axis.</summary>
    public required Transform Lid { get; init; }

    public required float OpenAngle { get; init; }

    /// <summary>Fades the chest, or is null for a chest that doesn't fade.</summary>
    public FadeObjectView? FadeObjectView { get; init; }

    public float FadeInIdleDuration { get; init; } = 0.1f;

    public float FadeOutDisappearDuration { get; init; } = 1;

    public float FadeOutChosenDuration { get; init; } = 1;

    public ParticleSystem? AppearVfx { get; init; }

    public ParticleSystem? IdleVfx { get; init; }

    public ParticleSystem? CollectVfx { get; init; }

    public ParticleSystem? DisappearVfx { get; init; }

    public void PlayIdleActivity()
    {
        FadeObjectView?.StopFading();
        FadeObjectView?.SceneObject.ActiveSelf = true;
        FadeObjectView?.FadeOpacityTo(1, FadeInIdleDuration);
        _lidTween?.Kill();
        TurnLid(0);
        AppearVfx?.Play();
        IdleVfx?.Play();
    }

    public void PlayDisappearActivity() => Leave(FadeOutDisappearDuration, DisappearVfx);

    public void PlayChosenActivity()
    {
        _lidTween = Tween.Value(0f, OpenAngle, LidSeconds, TurnLid).With(Eases.OutBack).For(this).Play();
        Leave(FadeOutChosenDuration, CollectVfx);
    }

    private void Leave(float seconds, ParticleSystem? effect)
    {
        // An invisible chest would still have a shadow, so it is switched off in the end.
        FadeObjectView?.FadeOpacityTo(0, seconds, () => FadeObjectView.SceneObject.ActiveSelf = false);
        IdleVfx?.Stop();
        effect?.Play();
    }

    private void TurnLid(float degrees) => Lid.LocalRotation = Rotation.Euler(degrees, 0, 0);
}

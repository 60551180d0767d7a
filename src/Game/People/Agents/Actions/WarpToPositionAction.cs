namespace Pallmere.Game.People;

/// <summary>Fades the character out, moves it and fades it in again.</summary>
public sealed class WarpToPositionAction : AbstractActionLayerAction
{
    private float _delay;

    /// <summary>The duration of each of the two fades in seconds.</summary>
    public float Duration { get; set; }

    public Vector3 TargetPosition { get; set; }

    public Quaternion TargetRotation { get; set; }

    protected override void OnStart()
    {
        _delay = Duration;
        Movement.TargetLookDirection = TargetRotation.Rotate(VectorMaths.Forward).Normalized();
        Data.CharacterFadeView.FadeOpacityTo(0, Duration);
    }

    protected override void OnUpdate()
    {
        _delay -= Time.Delta;
        if (_delay > 0)
            return;
        AiUtils.TeleportAIToTarget(Data.NavMeshAgent, TargetPosition, TargetRotation);
        // Without this, the jump would be animated as a step.
        Movement.LastPosition = Data.Transform.Position;
        Data.CharacterLocationService?.SetPosition(TargetPosition);
        ActionStatus = ActionResult.Succeeded;
    }

    protected override void OnEnd() => Data.CharacterFadeView.FadeOpacityTo(1, Duration);
}

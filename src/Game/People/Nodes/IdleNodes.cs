namespace Pallmere.Game.People;

/// <summary>Tells the character to idle, then runs its child.</summary>
public class CharacterIdleStateChart : BaseStateChart
{
    public required BaseStateChart ActiveState { get; init; }

    /// <summary>The node of the same character that runs around this one.</summary>
    protected AiAgentStateChart CharacterComponent =>
        SceneObject.Components.OfType<AiAgentStateChart>().First(static node => node.IsActive);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var idle = editor.State("TriggerIdle");
        init.Transition().Target(idle);
        idle.Entry(TriggerIdle);
        idle.NestWithResult(ActiveState, success, fail);
    }

    protected virtual void TriggerIdle() => CharacterComponent.ControlLayer.Idle();
}

/// <summary>Lets the character stroll around the place where it stands.</summary>
public sealed class CharacterWanderStateChart : CharacterIdleStateChart
{
    public required float Radius { get; init; }

    /// <summary>Seconds between two walks.</summary>
    public required (float Least, float Most) Rest { get; init; }

    protected override void TriggerIdle() => CharacterComponent.ControlLayer.IdleInArea(Transform.Position, Radius, Rest.Least, Rest.Most);
}

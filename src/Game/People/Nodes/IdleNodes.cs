namespace Pallmere.Game.People;

/// <summary>Lets the character idle, then runs its child.</summary>
public class CharacterIdleStateChart : BaseStateChart
{
    public required BaseStateChart ActiveState { get; init; }

    /// <summary>The node of the same character that contains this node.</summary>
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

/// <summary>Lets the character walk around near its position.</summary>
public sealed class CharacterWanderStateChart : CharacterIdleStateChart
{
    public required float Radius { get; init; }

    /// <summary>The shortest and the longest time between two walks, in seconds.</summary>
    public required (float Least, float Most) Rest { get; init; }

    protected override void TriggerIdle() => CharacterComponent.ControlLayer.IdleInArea(Transform.Position, Radius, Rest.Least, Rest.Most);
}

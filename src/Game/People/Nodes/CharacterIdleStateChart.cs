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
        AddErrands(editor, idle);
    }

    protected virtual void TriggerIdle() => CharacterComponent.ControlLayer.Idle();

    /// <summary>Adds what the character does in between. It comes back to the given state.</summary>
    protected virtual void AddErrands(IStateChartEditor editor, IStateChartStateEditor idle) { }
}

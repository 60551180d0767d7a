namespace Pallmere.Game.People;

/// <summary>Asks someone in a dialog to stand still until it is over, and to look in this direction.</summary>
public readonly record struct FaceViewerCommand(EntityId Who, Vector3 Outlook) : IMessage;

/// <summary>Lets the character idle, then runs its child.</summary>
public class CharacterIdleStateChart : BaseStateChart
{
    protected const float FacingThreshold = 10;
    protected const float TurnSpeed = 240;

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
        HearTalk(idle);
        AddErrands(editor, idle);
    }

    protected virtual void TriggerIdle() => CharacterComponent.ControlLayer.Idle();

    /// <summary>Lets the character turn to the viewer when it is part of a dialog.</summary>
    protected void HearTalk(IStateChartStateEditor state) => state.EventEffect<FaceViewerCommand>(command =>
    {
        if (command.Who == EntityId)
            FaceViewer(command.Outlook);
    });

    protected virtual void FaceViewer(Vector3 outlook) =>
        CharacterComponent.ControlLayer.FaceDirection(outlook, FacingThreshold, TurnSpeed, constantlyFaceTarget: false, activity: null);

    /// <summary>Adds what the character does in between. It comes back to the given state.</summary>
    protected virtual void AddErrands(IStateChartEditor editor, IStateChartStateEditor idle) { }
}

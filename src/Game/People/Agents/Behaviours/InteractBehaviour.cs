/*
 * Runs an interaction in which a tool is equipped, an animation is played, and the tool is put
 * away in OnEnd, whatever the result. Subclasses supply only the animation request, and the
 * animation's action decides when the behaviour ends.
 */
namespace Pallmere.Game.People;

/// <summary>Takes out a tool, plays an animation with it, and puts it away.</summary>
public abstract class InteractBehaviour : AbstractBehaviourLayerBehaviour
{
    private EquipToolAction? _equipAction;
    private AnimationActivityAction? _animationAction;

    public Key InteractionType { get; set; }

    public Key Tool { get; set; }

    public Vector3 InteractDirection { get; set; }

    protected abstract AnimationActivityAction RequestAnimation();

    protected override void OnStart()
    {
        _equipAction = null;
        _animationAction = null;
    }

    protected override void OnUpdate()
    {
        // The tool is requested once per run, even if the animation has to be requested again.
        _equipAction ??= Actions.RequestEquipTool(Tool);
        // An aborted animation doesn't end the interaction, but is requested anew in the next
        // update.
        if (_animationAction is null or { ActionStatus: ActionResult.Aborted })
            _animationAction = RequestAnimation();
        else
            EndWith(_animationAction);
    }

    protected override void OnEnd() => Actions.RequestUnequipTool();
}

namespace Pallmere.Game.World;

/// <summary>Answers clicks with a wobble and blocks clicks on things behind the object, until it is aborted.</summary>
public sealed class BlockClickStateChart : BaseClickableStateChart
{
    protected override void TriggerInteraction() { }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var block = editor.State("BlockClick");
        init.Transition().Target(block);
        block.Entry(SetInteractable);
        block.Exit(SetInactive);
    }
}

namespace Pallmere.Game.Events;

/// <summary>The screen of a maze's exit, with the tasks that earn its stars. The chart of the exit requests the next stage.</summary>
public sealed class StageExitScreenView : EventScreenView
{
    [UiRef] public StageExitFrame Frame = null!;
    [UiRef] public MazeEventStarRatingTasksView Tasks = null!;

    public readonly record struct ConfirmStageExitAction(EntityId EntityId) : IMessage;

    public override void SetInitialData(IUiData? data)
    {
        var exits = InfoService.Stage.StageExit;
        var entity = ((EntityViewData)data!).EntityId;
        var type = InfoService.Stage.ZoneType.Get(entity);
        var price = exits.GetStageExitCosts(type);
        Frame.Show(price, Player.Items.GetAmount(price.ZoneType, Now), () => exits.IsStageExitPossible(type), exit: () =>
        {
            CloseView();
            MessageHub.Publish(new ConfirmStageExitAction(entity));
        });
        Tasks.Show(Player.MazeEvents);
    }
}

namespace Pallmere.Game.Farm;

/// <summary>Shows for a moment how soon an animal will have its next gift.</summary>
public sealed class AnimalGiftCountView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public LocalizedMeshText NameText = null!;

    /// <summary>The seconds for which the bar is visible.</summary>
    public float ShowDuration = 2.5f;

    private TimedTask _timedTask;
    private EntityId _entity;

    public override void SetInitialData(IUiData? data)
    {
        var entity = ((EntityViewData)data!).EntityId;
        var animal = InfoService.Stage.Animal.GetInfo(entity, TimeService.GetDateTimeNow());
        // The bar starts one step lower, so that the player sees it grow.
        if (entity != _entity)
            ProgressBar.SetPercentageInstantly(Math.Max(animal.GiftCounter - 1f, 0) / animal.MaxGiftCounter);
        _entity = entity;
        TimedTaskService.RemoveTask(ref _timedTask);
        _timedTask = TimedTaskService.AddTask(ShowDuration, _ => MessageHub.Publish(new CloseInfoPanelEvent(_entity)));
        ProgressBar.SetPercentage((float)animal.GiftCounter / animal.MaxGiftCounter);
        ProgressBar.SetText($"{animal.GiftCounter} / {animal.MaxGiftCounter}");
        NameText.Key = UiLoca.LocaName(animal);
    }
}

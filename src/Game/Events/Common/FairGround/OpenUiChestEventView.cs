namespace Pallmere.Game.Events;

public sealed class OpenUiChestEventView : EventEntranceView
{
    [Install] public IChestEventService ChestEventService = null!;

    protected override void OnClicked() => ChestEventService.OpenChestEvent();
}

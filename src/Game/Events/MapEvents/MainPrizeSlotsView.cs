namespace Pallmere.Game.Events;

/// <summary>Shows each main prize with its progress and a button that leads to where it can be won.</summary>
public sealed class MainPrizeSlotsView : MapEventPart
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public UiPooledItemsHandler MainPrizeSlots = null!;

    protected override void OnOpening() => MainPrizeSlots.Show(
        Source.MainPrizes.Where(prize => Source.Info.GetMainPrizeReward(prize).Count > 0),
        (MainPrizeSlotView slot, MainPrizeType prize) => slot.UpdateView(
            Source, prize, () => Source.GuideTo(prize, DeepLinkGuidanceService, SceneObject.GetInParents<GameUiView>()!.CloseView)));
}

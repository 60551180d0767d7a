/*
 * Opens the inventory popup on the stage items tab, for the board that is active at the moment of
 * the call. The click handler is added on enabling and removed on disabling, so one click never
 * opens it twice.
 */
namespace Pallmere.Game.Hud;

/// <summary>Opens the goods that the player has on this stage.</summary>
public sealed class StorageHudButton : Component
{
    [Install] public IMergeTwoPopupService MergeTwoPopupService = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Button Button = null!;

    public void OpenView() => MergeTwoPopupService.OpenInventoryPopup(new MergeTwoInventoryView.InventoryViewUiData(
        InfoService.Player.MergeTwoInfo.GetCurrentlyActiveBoard(), MergeTwoInventoryView.TabTypes.StageItems, ShowMergeItemsTab: false));

    protected override void OnEnabled() => Button.Clicked.Add(OpenView);

    protected override void OnDisabled() => Button.Clicked.Remove(OpenView);
}

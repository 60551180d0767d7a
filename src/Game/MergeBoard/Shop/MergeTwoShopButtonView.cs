namespace Pallmere.Game.MergeBoard;

/// <summary>Opens the shop of the board. The button is hidden until the player has unlocked the shop.</summary>
public sealed class MergeTwoShopButtonView : MergeBoardPart
{
    [UiRef] public Button Button = null!;

    protected override void OnLoaded() => Button.Clicked.Add(() => BoardView.MergeTwoPopupService.OpenShopPopup());

    protected override void OnOpening()
    {
        On<ZoneCharacterLevelUpInfoEvent>(_ => RefreshView());
        On<ZoneFeatureUnlockedEvent>(_ => RefreshView());
        RefreshView();
    }

    private void RefreshView() =>
        SceneObject.ActiveSelf = InfoService.Player.Unlocks.IsFeatureUnlocked(Key.MergeTwoShopFeature);
}

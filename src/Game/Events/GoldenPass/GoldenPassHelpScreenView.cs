/*
 * Fills and shows a help panel from the player's current pass information at each call of Show,
 * and hides it again through either of two buttons.
 */
namespace Pallmere.Game.Events;

/// <summary>Explains the pass in front of its screen, with the golden rewards of the first milestones.</summary>
public sealed class GoldenPassHelpScreenView : Component
{
    private const int NumberOfMilestones = 3;

    [Install] public IInfoService InfoService = null!;
    [Install] public IShopServiceWrapper ShopService = null!;

    [UiRef] public SceneObject PaidLanes = null!;
    [UiRef] public ZoneTypeImage[] Milestones = [];
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button BackgroundButton = null!;
    [UiRef] public LocalizedMeshText Description = null!;

    public void Show()
    {
        var pass = InfoService.Player.GoldenPassEvents;
        SceneObject.ActiveSelf = true;
        // One unlocked paid pass, whichever it is, is enough for the flag handed to the shop
        // wrapper, which makes the decision.
        PaidLanes.ActiveSelf = ShopService.ShowsPassLane(pass.IsEnergyPassUnlocked() || pass.IsGoldenPassUnlocked());
        // Takes only the reward's type, so no amounts appear.
        Milestones.ShowEach(
            pass.GetFirstMilestones(NumberOfMilestones), static (image, milestone) => image.ZoneType = milestone.GoldReward.ZoneType);
        Description.SetParameters(UiLoca.NameOf(pass.GetActiveEventProgressType()));
    }

    public void Hide() => SceneObject.ActiveSelf = false;

    /// <summary>
    /// Registers the handlers at creation and not in Show, which may run many times and would add
    /// them again.
    /// </summary>
    protected override void OnCreated()
    {
        CloseButton.Clicked.Add(Hide);
        BackgroundButton.Clicked.Add(Hide);
    }
}

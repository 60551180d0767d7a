/*
 * Offers the unlock of a landmark with its price and one reward. Refresh fills the card from the
 * unlock data, and the button publishes an UnlockVisualProgressionBuildingAction through Request,
 * which hides the card first.
 */
namespace Pallmere.Game.Farm;

public sealed class VisualProgressionUnlockBuilding : VisualProgressionDetailView
{
    [UiRef] public Button UnlockButton = null!;
    [UiRef] public Label BuildingLocaName = null!;
    [UiRef] public SceneObject RewardGroup = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public SceneObject RewardEnergyIcon = null!;
    [UiRef] public VisualProgressionCostView[] Costs = [];

    protected override void OnCreated() => UnlockButton.Clicked.Add(() => Request(new UnlockVisualProgressionBuildingAction(BuildingType)));

    protected override void Refresh()
    {
        var costs = Buildings.GetUnlockCost(BuildingType);
        // XP is skipped because the card has room for one reward icon; the group is hidden if
        // nothing else is given.
        var reward = Buildings.GetUnlockRewards(BuildingType).Find(static item => item.ZoneType != Key.CharacterXp).ZoneType;
        BuildingLocaName.Text = UiLoca.NameOf(BuildingType);
        RewardGroup.ActiveSelf = reward != Key.None;
        if (reward != Key.None)
        {
            RewardIcon.ZoneType = reward;
            RewardEnergyIcon.ActiveSelf = IsProducer(reward);
        }

        Costs.ShowEach(costs, static (view, cost) => view.Set(cost.ZoneType, cost.Value));
        UnlockButton.Interactable = CanPay(costs);
    }
}

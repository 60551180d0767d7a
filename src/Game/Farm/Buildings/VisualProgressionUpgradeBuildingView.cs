/*
 * Offers the next step of a landmark's upgrade. Refresh combines the price of that step with the
 * reward for the whole level, and the button publishes an UpgradeVisualProgressionBuildingAction
 * through Request.
 */
namespace Pallmere.Game.Farm;

public sealed class VisualProgressionUpgradeBuildingView : VisualProgressionDetailView
{
    [UiRef] public Button SubmitButton = null!;
    [UiRef] public Label Title = null!;
    [UiRef] public Label StepInstructions = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public SceneObject RewardEnergyIcon = null!;
    [UiRef] public TooltipSource RewardTooltipSource = null!;
    [UiRef] public VisualProgressionCostView[] Costs = [];

    /// <summary>Visible only for a level that has several steps.</summary>
    [UiRef] public ProgressBarSizeDeltaView SubStepProgressBar = null!;

    protected override void OnCreated() =>
        SubmitButton.Clicked.Add(() => Request(new UpgradeVisualProgressionBuildingAction(BuildingType)));

    protected override void Refresh()
    {
        var costs = Buildings.GetNextStepCost(BuildingType);
        var reward = Buildings.GetFinalStepRewards(BuildingType)[0].ZoneType;
        // done counts finished steps, so the text names step done + 1 as the one to pay for.
        var (done, steps) = Buildings.GetStepProgress(BuildingType);
        Title.Text = NameWithLevel;
        // The icon and its tooltip get the same type in one assignment, so they cannot differ.
        RewardIcon.ZoneType = RewardTooltipSource.ZoneTypeSource = reward;
        RewardEnergyIcon.ActiveSelf = IsProducer(reward);
        Costs.ShowEach(costs, static (view, cost) => view.Set(cost.ZoneType, cost.Value));
        var missing = InfoService.ExplainMissingTask(costs);
        StepInstructions.Text = missing?.ToString() ?? Loca.GetText("VisualProgression.steps", $"{done + 1}", $"{steps}");
        StepInstructions.SceneObject.ActiveSelf = missing != null || steps >= 2;
        SubStepProgressBar.SceneObject.ActiveSelf = steps >= 2;
        SubStepProgressBar.ShowCount((int)done, (int)steps);
        // The button depends on CanPay alone; the explanation in missing only changes the text.
        SubmitButton.Interactable = CanPay(costs);
    }
}

/*
 * Holds the widgets and colours of a building site and fills the parts that need no game state.
 * The screen calls ShowBuilding for the texts and image and ShowSteps for the row of steps, and
 * fills the conditions and the complete button itself.
 */
namespace Pallmere.Game.Farm;

/// <summary>The part that the screens of all building sites have.</summary>
public sealed class BuildingStagesCard : Component
{
    [UiRef] public LocalizedMeshText BuildingStageHeadingText = null!;
    [UiRef] public LocalizedMeshText BuildingStageButtonText = null!;
    [UiRef] public LocalizedMeshText BuildingNameText = null!;
    [UiRef] public LocalizedMeshText BuildingDescText = null!;
    [UiRef] public ZoneTypeImage BuildingImage = null!;
    [UiRef] public UiPooledItemsHandler StageItemsPool = null!;
    [UiRef] public ZoneTypeImage RewardImage = null!;
    [UiRef] public Label RewardAmountText = null!;
    [UiRef] public Graphic BuildingConditionsBackground = null!;
    [UiRef] public ConditionItemView[] Conditions = [];
    [UiRef] public Button CompleteStageButton = null!;

    public Color MissingItemsColor;
    public Color ItemsAvailableColor;
    public Color FinalRewardBackgroundColor;

    /// <param name="taskType">The task that the button names, or None for the usual text.</param>
    public void ShowBuilding(Key type, Key taskType)
    {
        BuildingNameText.Key = UiLoca.LocaName(type);
        BuildingDescText.Key = UiLoca.LocaDescription(type);
        BuildingImage.ZoneType = type;
        // Not each type has a task name of its own, so the key is checked before use and a general
        // heading takes its place.
        BuildingStageHeadingText.Key = Loca.HasKey(UiLoca.LocaTaskName(type)) ? UiLoca.LocaTaskName(type) : "TaskName.fallback";
        BuildingStageButtonText.Key = taskType == Key.None
            ? "ButtonTexts.BuildingstageButton"
            : GameEnum.GetName(taskType) + ".buttonName";
    }

    public void ShowSteps(int current, int count, ZoneIntData reward)
    {
        // Steps count from 0. With count = 4 and current = 1, step 0 is complete, step 1 is
        // current, and step 3 gets the gift icon. The reward passed in is for one step and is
        // shown apart from the row.
        StageItemsPool.Show(Enumerable.Range(0, count), (BuildingStagesStageItemView item, int step) =>
        {
            item.SetData(step, current);
            item.SetGiftIcon(step == count - 1);
        });
        RewardImage.ZoneType = reward.ZoneType;
        RewardAmountText.Text = StringViewFormatter.IntToStringSeparator(reward.Value);
    }
}

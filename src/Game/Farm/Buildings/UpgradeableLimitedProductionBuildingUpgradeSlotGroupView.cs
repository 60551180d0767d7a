using Game.Utils;
using SlotView = Pallmere.Game.Farm.UpgradeableLimitedProductionBuildingUpgradeSlotView;

namespace Pallmere.Game.Farm;

/// <summary>The levels with the same number of stars. At first, only the group with the next level is open.</summary>
public sealed class UpgradeableLimitedProductionBuildingUpgradeSlotGroupView : Component, IPoolEntity
{
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public StarRowView BuildingStarContainer = null!;
    [UiRef] public Label RangeText = null!;
    [UiRef] public UiPooledItemsHandler UpgradeSlotContainer = null!;
    [UiRef] public Button ExpandButton = null!;
    [UiRef] public Button CollapseButton = null!;

    public float DelayBetweenAnimationsSeconds = 0.2f;

    private readonly List<TimedTask> _animationTasks = [];
    private List<UpgradeSlotData> _upgradeSlotData = [];
    private int _currentBuildingLevel;

    public IEnumerable<SlotView> Slots => UpgradeSlotContainer.SpawnedItems.Cast<SlotView>();

    public void SetData(int stars, List<UpgradeSlotData> levels, int currentBuildingLevel, List<int> upgradedLevels)
    {
        _upgradeSlotData = levels;
        _currentBuildingLevel = currentBuildingLevel;
        BuildingStarContainer.Show(stars);
        var first = levels[0].SlotLevel + 1;
        var last = levels[^1].SlotLevel + 1;
        RangeText.Text = Loca.GetText("level", first == last ? $"{first}" : $"{first}-{last}");
        if (levels.Exists(level => level.SlotLevel == currentBuildingLevel + 1))
            Expand(upgradedLevels);
        else
            Collapse();
    }

    public void OnSpawn() => SceneObject.ActiveSelf = true;

    public void OnDespawn()
    {
        Collapse();
        SceneObject.ActiveSelf = false;
    }

    protected override void OnCreated()
    {
        ExpandButton.Clicked.Add(() => Expand([]));
        CollapseButton.Clicked.Add(Collapse);
    }

    /// <summary>Opens the group. The levels that were just bought light up one after the other, and the next one last.</summary>
    private void Expand(List<int> upgradedLevels)
    {
        SetExpanded(true);
        UpgradeSlotContainer.Show(_upgradeSlotData, (SlotView slot, UpgradeSlotData level) =>
        {
            slot.Init(level);
            var wasUpgraded = upgradedLevels.Contains(level.SlotLevel);
            if (wasUpgraded || level.SlotLevel == _currentBuildingLevel + 1)
                _animationTasks.Add(TimedTaskService.AddTask(DelayBetweenAnimationsSeconds * (_animationTasks.Count + 1), _ => Animate()));
            else
                Animate();

            void Animate() => slot.SetAnimatorState(_currentBuildingLevel, upgradedLevels.Count > 0, wasUpgraded);
        });
    }

    private void Collapse()
    {
        _animationTasks.ForEach(task => TimedTaskService.RemoveTask(ref task));
        _animationTasks.Clear();
        UpgradeSlotContainer.DespawnAll();
        SetExpanded(false);
    }

    private void SetExpanded(bool isExpanded)
    {
        UpgradeSlotContainer.SceneObject.ActiveSelf = CollapseButton.SceneObject.ActiveSelf = isExpanded;
        ExpandButton.SceneObject.ActiveSelf = !isExpanded;
    }
}

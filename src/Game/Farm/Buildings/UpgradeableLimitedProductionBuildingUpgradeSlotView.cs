namespace Pallmere.Game.Farm;

/// <summary>One level of an upgradeable building, with what it adds to each harvest and its price.</summary>
public sealed class UpgradeableLimitedProductionBuildingUpgradeSlotView : Component
{
    [UiRef] public Animator Animator = null!;
    [UiRef] public LocalizedMeshText LevelHeaderLabel = null!;
    [UiRef] public ImageWithNumberAndTooltip ImageWithNumberAndTooltip = null!;
    [UiRef] public QuestOverviewRewardView LevelCostLabel = null!;

    public enum UpgradeFlow
    {
        Later = 0,
        BecameNext = 1,
        Next = 2,
        JustUpgraded = 3,
        Reached = 4,
    }

    public int SlotLevel { get; private set; }

    public UpgradeFlow Flow { get; private set; }

    public void Init(UpgradeSlotData level)
    {
        SlotLevel = level.SlotLevel;
        Flow = UpgradeFlow.Later;
        LevelHeaderLabel.Set("level", [SlotLevel + 1]);
        ImageWithNumberAndTooltip.Set(level.Reward, "+");
        LevelCostLabel.SetData(level.Cost.ZoneType, level.Cost.Value);
    }

    public void SetAnimatorState(int currentBuildingLevel, bool wasBuildingUpgraded, bool wasSlotUpgraded)
    {
        Flow = wasSlotUpgraded ? UpgradeFlow.JustUpgraded : (SlotLevel - currentBuildingLevel) switch
        {
            1 => wasBuildingUpgraded ? UpgradeFlow.BecameNext : UpgradeFlow.Next,
            > 1 => UpgradeFlow.Later,
            _ => UpgradeFlow.Reached,
        };
        Animator.SetInteger(nameof(UpgradeFlow), (int)Flow);
    }
}

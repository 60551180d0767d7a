namespace Pallmere.Game.Events;

/// <summary>The heading above places that win the same reward.</summary>
public sealed class RankingSectionView : Component
{
    [UiRef] public LocalizedMeshText RankingSectionNameText = null!;
    [UiRef] public RewardRowView Rewards = null!;
}

/*
 * Fills one row of a level list in a single InitData call, which keeps no data of its own, so the
 * same row can be filled again for another level.
 */
namespace Pallmere.Game.People;

/// <summary>Shows one level of a character with its rewards.</summary>
public sealed class NpcGachaMilestoneGroupItemView : CharacterWidget
{
    private const int MaxFriendshipLevelText = 10;

    [UiRef] public Label FriendshipLevelText = null!;
    [UiRef] public LocalizedMeshText FriendshipStatusText = null!;
    [UiRef] public SceneObject LockIcon = null!;
    [UiRef(Own = true)] public CanvasGroup CanvasGroup = null!;
    [UiRef] public UiPooledItemsHandler RewardItemViewRoot = null!;
    [UiRef] public UiPooledItemsHandler BoostRewardItemViewRoot = null!;

    public float UnlockedAlpha = 1;
    public float LockedAlpha = 0.5f;

    public void InitData(Key npcType, int level, IEnumerable<ZoneIntData> levelUpRewards, bool isUnlocked)
    {
        // Caps the number and the title alike: level 12 shows as 10, with the title of level 10.
        var shown = Math.Min(level, MaxFriendshipLevelText);
        FriendshipLevelText.Text = $"{shown}";
        FriendshipStatusText.Key = CharacterQuestions.TitleKey(shown);
        CanvasGroup.Alpha = isUnlocked ? UnlockedAlpha : LockedAlpha;
        LockIcon.ActiveSelf = !isUnlocked;

        // Adds up rewards of the same type before splitting them, so entries of 50 and 100 of one
        // type become a single 150. A lookup gives an empty sequence for a missing key, so a level
        // without boosts needs no check.
        var isBoost = levelUpRewards.GroupBy(
            static reward => reward.ZoneType, static (type, all) => new ZoneIntData(type, all.Sum(static x => x.Value)))
            .ToLookup(static reward => CharacterQuestions.IsBoost(reward.ZoneType));
        RewardItemViewRoot.Show(isBoost[false].Reverse(), static (ImageWithNumberAndTooltip item, ZoneIntData reward) => item.Set(reward));
        BoostRewardItemViewRoot.Show(isBoost[true], (NpcGachaBoostRewardItemView item, ZoneIntData boost) =>
        {
            item.SetData(boost.ZoneType, BoostInfo.GetBoostEffectText(boost.ZoneType), npcType);
            // Comes after SetData so that Key.None is the value that the tooltip source keeps.
            item.TooltipSource.ZoneTypeSource = Key.None;
        });
    }
}

/*
 * Shows the two kinds of benefit a character has, each in its own bubble: boosts for buildings,
 * and finds as a companion. Both take level 0 as locked, dim their content and show the benefits
 * of level 1 as a preview. The companion bubble looks up the milestone reward of the level and
 * hands it to the panel view, which turns it into text and icons. A click on its button redraws
 * the bubble first and then raises the event.
 */
namespace Pallmere.Game.People;

/// <summary>Shows how a character helps in buildings. For a locked character it shows the first level, dimmed.</summary>
public sealed class NpcGachaBoostBubbleView : CharacterWidget
{
    [UiRef] public CanvasGroup ContentGroup = null!;
    [UiRef] public UiPooledItemsHandler ItemViewListRoot = null!;
    [UiRef(Own = true)] public SimpleUiAnimation OpenAnimation = null!;

    public float BuddyNotUnlockedVisibility = 0.6f;

    public void SetData(Key npcKey, int level)
    {
        ContentGroup.Alpha = level > 0 ? 1 : BuddyNotUnlockedVisibility;
        NpcGachaBubbleAnimationUtils.ShowBubble(OpenAnimation);
        // Level 0 has no boosts of its own to show, so it is raised to 1. Level 4 stays 4.
        Player.NpcGachaBoost.TryGetAllBoostConfigTypesForNpcLevel(npcKey, Math.Max(level, 1), out var boosts);
        // The boosts are listed in the opposite order to the one in which the lookup returns them.
        ItemViewListRoot.Show(
            Enumerable.Reverse(boosts), (NpcGachaBoostRewardItemView item, IZoneBoostConfig boost) =>
                item.SetData(boost.KeyId, BoostInfo.GetBoostEffectText(boost.KeyId), npcKey));
    }
}

/// <summary>Shows what a character finds as the player's companion, and the button that makes it the companion.</summary>
public sealed class NpcGachaBuddyUpBubbleView : CharacterWidget
{
    [UiRef] public CanvasGroup ContentGroup = null!;
    [UiRef] public NpcBoostPanelItemView NpcBoostPanelItem = null!;
    [UiRef] public Button BuddyUpButton = null!;
    [UiRef] public SceneObject BuddyUpIcon = null!;
    [UiRef] public SceneObject BuddyUpCheckmarkIcon = null!;
    [UiRef(Own = true)] public SimpleUiAnimation OpenAnimation = null!;

    public float BuddyNotUnlockedVisibility = 0.6f;

    /// <summary>
    /// The last values given to SetData. The click handler needs them to redraw the same character.
    /// </summary>
    private Key _npcType;
    private int _level;

    public event Action? OnSelectAsBuddy;

    /// <summary>
    /// At level 3 a character that is not the companion is dimmed and has the button, and the
    /// companion is bright and has the check mark. At level 0 the content is dimmed and there is
    /// neither a button nor a check mark, whatever isCurrentBuddy says.
    /// </summary>
    public void SetData(Key npcType, bool isCurrentBuddy, int level, bool showAnimation = true)
    {
        _npcType = npcType;
        _level = level;
        var isActive = isCurrentBuddy && level > 0;
        ContentGroup.Alpha = isActive ? 1 : BuddyNotUnlockedVisibility;
        if (showAnimation)
            NpcGachaBubbleAnimationUtils.ShowBubble(OpenAnimation);
        BuddyUpButton.SceneObject.ActiveSelf = !isCurrentBuddy && level > 0;
        BuddyUpIcon.ActiveSelf = BuddyUpCheckmarkIcon.ActiveSelf = isActive;

        // The panel's visibility also serves as the result of the lookup. Without a milestone
        // reward the panel is hidden and not filled.
        NpcBoostPanelItem.SceneObject.ActiveSelf = TryGetCurrentLevelReward(npcType, Math.Max(level, 1), out var reward);
        if (NpcBoostPanelItem.SceneObject.ActiveSelf)
            NpcBoostPanelItem.SetData(npcType, reward, useLockedInfoText: false, useBuddyUpBoostDescriptionText: isCurrentBuddy);
    }

    /// <summary>
    /// The bubble changes at once, without waiting for an answer to the event. It is already open,
    /// so the opening animation is left out. The choice itself is not saved here, only reported to
    /// the subscribers.
    /// </summary>
    protected override void OnCreated() => BuddyUpButton.Clicked.Add(() =>
    {
        SetData(_npcType, isCurrentBuddy: true, _level, showAnimation: false);
        OnSelectAsBuddy?.Invoke();
    });

    /// <summary>
    /// Reduces the rewards of a level to its milestone rewards and takes the first. The panel has
    /// room for one, so more than one is logged as an error, but the first is still shown. With
    /// none the result is false and the key is Key.None.
    /// </summary>
    private bool TryGetCurrentLevelReward(Key npcType, int level, out Key reward)
    {
        var levels = InfoService.Stage.LevelData;
        var milestones = levels.GetMilestoneRewardsForLevel(levels.GetRewardsForNpcGachaLevel(npcType, level));
        if (milestones.Count > 1)
        {
            PallmereCoreLogger.Error(
                $"Multiple milestone rewards found for the BoostPanelItemView: {milestones.Count} instead of 1! Please Check!");
        }

        reward = milestones.Count > 0 ? milestones[0].ZoneType : Key.None;
        return milestones.Count > 0;
    }
}

/// <summary>Describes the benefit of a level in words. For a companion it also shows the goods that can be found.</summary>
public sealed class NpcBoostPanelItemView : CharacterWidget
{
    [UiRef] public Label BoostText = null!;
    [UiRef] public ZoneTypeImage BuddyDropBoostResourceIcon = null!;
    [UiRef] public Label BuddyDropBoostResourceAmountText = null!;
    [UiRef] public SceneObject BuddyDropBoostResourceBubble = null!;
    [UiRef] public ZoneTypeImage[] BuddyDropBoostResourceItems = [];

    public void SetData(Key npcType, Key rewardZoneType, bool useLockedInfoText, bool useBuddyUpBoostDescriptionText)
    {
        // A reward that is not a boost has no strength, so the amount stays empty and the
        // description gets an empty value.
        var effect = CharacterQuestions.IsBoost(rewardZoneType) ? BoostInfo.GetBoostEffectText(rewardZoneType) : "";
        BuddyDropBoostResourceIcon.ZoneType = rewardZoneType;
        BuddyDropBoostResourceAmountText.Text = effect;
        BuddyDropBoostResourceBubble.ActiveSelf = CharacterQuestions.IsBuddyDrop(rewardZoneType);
        // Any reward other than a companion's find is fully described by its own text. The item
        // icons are not updated, as their bubble is hidden.
        if (!BuddyDropBoostResourceBubble.ActiveSelf)
        {
            BoostText.Text = Loca.GetText(UiLoca.LocaDescription(rewardZoneType), effect);
            return;
        }

        BuddyDropBoostResourceItems.ShowEach(
            Player.NpcGachaNpcInfo.GetBuddyDropLoot(npcType), static (image, good) => image.ZoneType = good);
        // The current companion gets a text made for the character and the boost. For others the
        // flag chooses between the hint that the character is locked and the invitation to make it
        // the companion.
        BoostText.Text = useBuddyUpBoostDescriptionText
            ? NpcGachaLocaHelper.GetBoostDescriptionText(rewardZoneType, npcType, effect)
            : Loca.GetText(useLockedInfoText ? "Overview.buddyLocked" : "Overview.BuddyUpInfo", effect);
    }
}

/*
 * Shows a companion's benefit and lets the player choose the character. SetData works out the
 * whole appearance from the level and the current choice, so the click handler can call it again
 * to show the new state before it raises the event.
 */
namespace Pallmere.Game.People;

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
    /// Stored by SetData for the click handler, which has no other source for the character and its
    /// level.
    /// </summary>
    private Key _npcType;
    private int _level;

    public event Action? OnSelectAsBuddy;

    public void SetData(Key npcType, bool isCurrentBuddy, int level, bool showAnimation = true)
    {
        _npcType = npcType;
        _level = level;
        // Being the companion is not enough: at level 0 the bubble stays dimmed and has no check
        // mark.
        var isActive = isCurrentBuddy && level > 0;
        ContentGroup.Alpha = isActive ? 1 : BuddyNotUnlockedVisibility;
        if (showAnimation)
            NpcGachaBubbleAnimationUtils.ShowBubble(OpenAnimation);
        // The button is only offered where a click would change something, for an unlocked
        // character that is not the companion yet.
        BuddyUpButton.SceneObject.ActiveSelf = !isCurrentBuddy && level > 0;
        BuddyUpIcon.ActiveSelf = BuddyUpCheckmarkIcon.ActiveSelf = isActive;

        NpcBoostPanelItem.SceneObject.ActiveSelf = TryGetCurrentLevelReward(npcType, Math.Max(level, 1), out var reward);
        if (NpcBoostPanelItem.SceneObject.ActiveSelf)
            NpcBoostPanelItem.SetData(npcType, reward, useLockedInfoText: false, useBuddyUpBoostDescriptionText: isCurrentBuddy);
    }

    protected override void OnCreated() => BuddyUpButton.Clicked.Add(() =>
    {
        // Skips the animation because the bubble is already on the screen.
        SetData(_npcType, isCurrentBuddy: true, _level, showAnimation: false);
        OnSelectAsBuddy?.Invoke();
    });

    private bool TryGetCurrentLevelReward(Key npcType, int level, out Key reward)
    {
        var levels = InfoService.Stage.LevelData;
        var milestones = levels.GetMilestoneRewardsForLevel(levels.GetRewardsForNpcGachaLevel(npcType, level));
        // Several milestone rewards are reported but do not stop the display, which uses the first
        // one.
        if (milestones.Count > 1)
        {
            PallmereCoreLogger.Error(
                $"Multiple milestone rewards found for the BoostPanelItemView: {milestones.Count} instead of 1! Please Check!");
        }

        reward = milestones.Count > 0 ? milestones[0].ZoneType : Key.None;
        return milestones.Count > 0;
    }
}

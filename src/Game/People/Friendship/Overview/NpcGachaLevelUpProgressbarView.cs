/*
 * Turns a character's level and shard count into one of five states: locked, ready to unlock, in
 * progress, ready to level up, or at the last level. SetData picks the state and keeps the
 * character's key, which the button handlers read later. A click only hides the bubble and
 * publishes an action. The panel doesn't change the level itself and shows new numbers when
 * SetData is called again.
 */
namespace Pallmere.Game.People;

/// <summary>Shows how many shards the player has for a character's next level, and the button for it when there are enough.</summary>
public sealed class NpcGachaLevelUpProgressbarView : CharacterWidget
{
    [Install] public IUiServiceWrapper UiService = null!;

    [UiRef] public SceneObject ProgressbarRoot = null!;
    [UiRef] public ProgressBarSizeDeltaView Progressbar = null!;
    [UiRef] public NpcGachaShardView NpcShard = null!;
    [UiRef] public Label CurrentLevelProgressbarText = null!;
    [UiRef] public Label NextLevelProgressbarText = null!;
    [UiRef] public SceneObject ProgressStateRoot = null!;
    [UiRef] public SceneObject LockedRoot = null!;
    [UiRef] public SceneObject MaxLevelRoot = null!;
    [UiRef] public SceneObject ProgressStateMaxLevelPreviewRoot = null!;
    [UiRef] public SceneObject LevelUpAvailableRoot = null!;
    [UiRef] public Button LevelUpButton = null!;
    [UiRef] public Label LevelUpButtonLevelText = null!;
    [UiRef] public SceneObject UnlockAvailableRoot = null!;
    [UiRef] public Button UnlockButton = null!;
    [UiRef] public Button AllRewardsButton = null!;
    [UiRef(Own = true)] public SimpleUiAnimation OpenAnimation = null!;
    [UiRef] public TooltipSource NextLevelTooltip = null!;
    [UiRef] public TooltipSource MaxLevelTooltip = null!;

    public UiViewType AllRewardsWindowViewType = null!;

    private Key _npcKey;

    private IReadOnlyList<ZoneLevelDefinition> Levels => Player.NpcGachaNpcInfo.GetLevelDefinitionsForNpc(_npcKey);

    /// <param name="level">The level, or 0 while the character is locked.</param>
    public void SetData(Key npcKey, int level)
    {
        _npcKey = npcKey;
        var (held, needed) = Player.ShardsOf(npcKey, level);
        var isLocked = level < 1;
        // A null needed means that there is no further level to buy. Comparisons with null are
        // false, so isShort and isReady are then both false and the roots that depend on them are
        // hidden.
        var isShort = held < needed;
        var isReady = held >= needed;

        MaxLevelRoot.ActiveSelf = !isLocked && needed == null;
        UnlockAvailableRoot.ActiveSelf = isReady && isLocked;
        LevelUpAvailableRoot.ActiveSelf = isReady && !isLocked;
        ProgressbarRoot.ActiveSelf = isShort;
        ProgressStateRoot.ActiveSelf = isShort && !isLocked;
        LockedRoot.ActiveSelf = isShort && isLocked;
        // The preview shows only while the next level isn't the last one. With 10 levels it is on
        // at level 8 (9 < 10) and off at level 9 (10 < 10), where both tooltips have the same
        // target.
        ProgressStateMaxLevelPreviewRoot.ActiveSelf = level + 1 < Levels.Count;
        NextLevelTooltip.SceneObject.ActiveSelf = needed != null;
        NpcGachaBubbleAnimationUtils.ShowBubble(OpenAnimation);
        if (needed is not { } need)
            return;

        NpcShard.SetData(npcKey);
        Progressbar.ShowCount(held, need);
        CurrentLevelProgressbarText.Text = $"{level}";
        NextLevelProgressbarText.Text = LevelUpButtonLevelText.Text = $"{level + 1}";
        SetTooltip(NextLevelTooltip, level, level + 1);
        SetTooltip(MaxLevelTooltip, level, Levels.Count);
    }

    protected override void OnCreated()
    {
        // Unlocking and levelling up publish the same action, which carries the character's key
        // and no level.
        UnlockButton.Clicked.Add(OnLevelUpButtonClicked);
        LevelUpButton.Clicked.Add(OnLevelUpButtonClicked);
        // Reads _npcKey at the click, so this one handler also serves later SetData calls.
        AllRewardsButton.Clicked.Add(() => UiService.OpenUi(
            AllRewardsWindowViewType,
            new NpcGachaRewardTooltipOverlayViewUiData(_npcKey, Player.NpcGachaNpcInfo.GetNpcLevel(_npcKey), Levels)));
    }

    private void SetTooltip(TooltipSource source, int level, int target)
    {
        source.ZoneTypeSource = _npcKey;
        source.ToolTipAdditionalData = new NpcGachaLevelRewardTooltipOverlayView.UiData(_npcKey, level, target, Levels);
    }

    private void OnLevelUpButtonClicked()
    {
        NpcGachaBubbleAnimationUtils.HideBubble(OpenAnimation);
        MessageHub.Publish(new ZoneNpcGachaLevelUpAction { NpcTypeKey = _npcKey });
    }
}

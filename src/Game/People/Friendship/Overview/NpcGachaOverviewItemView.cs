/*
 * Draws one selectable character card from the player's current level and shards. SetData comes
 * first, since it stores the key and the callback that the other methods and the click handlers
 * use. The owner can then add optional parts, such as the element, the rift energy or a cooldown.
 * A cooldown keeps a process id and a running timer from ShowCooldown until HideCooldown, which
 * also runs on expiry and when the view is disabled.
 */
namespace Pallmere.Game.People;

/// <summary>Shows a character in a list. For rifts it also shows the element, the energy and the remaining rest.</summary>
public sealed class NpcGachaOverviewItemView : CharacterWidget
{
    private const float LockedPortraitMaskAlpha = 0.8f;

    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public Button SelectButton = null!;
    [UiRef(Own = true)] public UiDynamicReferenceComponent UiReference = null!;
    [UiRef] public NpcGachaShardView NpcPortraitActive = null!;
    [UiRef] public CanvasGroup PortraitMask = null!;
    [UiRef] public SceneObject SelectedFrame = null!;
    [UiRef] public SceneObject BuddyMark = null!;
    [UiRef] public SceneObject FeaturedNpcHighlight = null!;
    [UiRef] public SceneObject LockedRoot = null!;
    [UiRef] public SceneObject UnlockedRoot = null!;
    [UiRef] public Label LevelText = null!;
    [UiRef] public SceneObject LevelUpAvailableRoot = null!;
    [UiRef] public SceneObject ShardsRoot = null!;
    [UiRef] public Label ShardsText = null!;
    [UiRef] public SceneObject RecommendedRoot = null!;
    [UiRef] public SceneObject ElementRoot = null!;
    [UiRef] public RiftThemedImageContainer RiftThemedImages = null!;
    [UiRef] public SceneObject RiftEnergyRoot = null!;
    [UiRef] public Label RiftEnergyText = null!;
    [UiRef] public SceneObject CooldownRoot = null!;
    [UiRef] public TimerWithColor CooldownTimer = null!;
    [UiRef] public PremiumButtonView SkipCooldownButton = null!;

    public Color ShardsDefaultColor;
    public Color ShardsUpgradeAvailableColor;

    private Action<Key>? _selectedCallback;
    private ProcessId _cooldownProcessId;

    public Key NpcType { get; private set; }

    /// <summary>
    /// Computed again on each read, because the price depends on the current time. The amount
    /// passed on for payment is therefore the one at the click, not the one last drawn.
    /// </summary>
    private int SkipCost => Player.RiftInfo.GetNpcSkipTimerCost(_cooldownProcessId, Now);

    public void SetData(Key npcType, Action<Key>? selectedCallback, bool isSelected, bool isFeatured)
    {
        NpcType = npcType;
        _selectedCallback = selectedCallback;
        var level = Player.NpcGachaNpcInfo.GetNpcLevel(npcType);
        var (held, needed) = Player.ShardsOf(npcType, level);

        // Needs NpcType to be set already, because SetSelected passes it on to the portrait.
        SetSelected(isSelected);
        LockedRoot.ActiveSelf = level < 1;
        UnlockedRoot.ActiveSelf = level > 0;
        LevelText.Text = $"{level}";
        NpcPortraitActive.NpcImage.IsGrey = level < 1;
        PortraitMask.Alpha = level < 1 ? LockedPortraitMaskAlpha : 1;
        ShardsText.Text = needed != null ? $"{held}/{needed}" : Loca.GetText("General.max");
        // At the last level needed is null, so held >= needed is false: the colour stays the
        // default and no upgrade mark shows. With 30 shards of 20 the text is 30/20 in the upgrade
        // colour.
        ShardsText.Color = held >= needed ? ShardsUpgradeAvailableColor : ShardsDefaultColor;
        ShowLevelUpAvailableInfo(held >= needed);
        UiReference.Reference = new UiReferenceKey(Key.UIFriendshipCard, TypeFilter: Player.NpcGachaInfo.GetShardType(npcType));
        BuddyUp(npcType == Player.Friendship.SelectedNpc);
        FeaturedNpcHighlight.ActiveSelf = isFeatured;
    }

    public void SetSelected(bool isSelected)
    {
        SelectedFrame.ActiveSelf = isSelected;
        NpcPortraitActive.SetData(NpcType, isSelected);
    }

    public void BuddyUp(bool isBuddyNpc) => BuddyMark.ActiveSelf = isBuddyNpc;

    public void SetRecommended(bool isRecommended) => RecommendedRoot.ActiveSelf = isRecommended;

    public void ShowLevelUpAvailableInfo(bool show) => LevelUpAvailableRoot.ActiveSelf = show;

    public void ShowElement(bool show)
    {
        // TryGetNpcTheme stands on the left so that it runs even when show is false, which
        // guarantees that theme is assigned for the call below.
        ElementRoot.ActiveSelf = Player.NpcGachaNpcInfo.TryGetNpcTheme(NpcType, out var theme) && show;
        if (ElementRoot.ActiveSelf)
            RiftThemedImages.ApplyThemedImages(theme);
    }

    public void ShowRiftEnergy()
    {
        ShardsRoot.ActiveSelf = false;
        RiftEnergyRoot.ActiveSelf = true;
        RiftEnergyText.Text = $"{Player.RiftInfo.GetNpcBonusEnergy(NpcType)}";
    }

    public void ShowCooldown(ProcessId cooldownProcessId)
    {
        // Ends a countdown that is still running before the view switches to the new process.
        HideCooldown();
        _cooldownProcessId = cooldownProcessId;
        PortraitMask.Alpha = LockedPortraitMaskAlpha;
        CooldownRoot.ActiveSelf = true;
        CooldownTimer.StartTimerUpdate(CalculateSkipCostsAndTime);
        MessageHub.Subscribe<NpcRiftCooldownTimerExpiredEvent>(OnNpcRiftCooldownTimerExpiredEvent, this);
    }

    public void HideCooldown()
    {
        // Without this check, disabling the card of a locked character would raise its mask from
        // 0.8 to 1 although no cooldown was shown.
        if (!CooldownRoot.ActiveSelf)
            return;

        // 1 is the alpha that SetData gives to an unlocked character.
        PortraitMask.Alpha = 1;
        CooldownRoot.ActiveSelf = false;
        CooldownTimer.StopTimerUpdate();
        MessageHub.Forget(this);
    }

    protected override void OnCreated()
    {
        SelectButton.Clicked.Add(() => _selectedCallback?.Invoke(NpcType));
        SkipCooldownButton.PremiumButton.Clicked.Add(PublishSkipCooldown);
    }

    protected override void OnDisabled() => HideCooldown();

    /// <summary>
    /// The timer gets the remaining time from here, and the skip price is refreshed along with it
    /// as the time runs down.
    /// </summary>
    private TimeSpan CalculateSkipCostsAndTime()
    {
        SkipCooldownButton.PremiumPrice = SkipCost;
        return InfoService.Stage.Process.GetTimeUntilProcessFinished(_cooldownProcessId, Now);
    }

    private void OnNpcRiftCooldownTimerExpiredEvent(NpcRiftCooldownTimerExpiredEvent message)
    {
        // The event can be about another character, so only a matching key ends this cooldown.
        if (message.NpcType == NpcType)
            HideCooldown();
    }

    /// <summary>
    /// The click doesn't skip the timer by itself. It hands the cost and the process to the
    /// deduction service, and the skip action is published only when that service runs the
    /// callback. The process's end time is passed as the time-out of the request.
    /// </summary>
    private void PublishSkipCooldown() => ItemDeductionService.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, SkipCost)],
        ProcessId = _cooldownProcessId,
        PremiumButton = SkipCooldownButton,
        TimeOut = InfoService.Stage.Process.GetEndTime(_cooldownProcessId),
        OnPlayerExecuteDeductionAction = _ =>
            MessageHub.Publish(new ZoneSkipTimerAction { Id = Player.NpcGachaNpcInfo.GetEntityId(NpcType), PayWithHardCurrency = true }),
    });
}

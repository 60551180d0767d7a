namespace Pallmere.Game.Farm;

/// <summary>Shows what one crate still needs.</summary>
public sealed class BoatWindowCrateBubble : Component
{
    [UiRef] public BoatWindowCrateItem[] Items = [];

    /// <summary>Hides the bubble.</summary>
    [UiRef(Own = true)] public SimpleUiAnimation Animation = null!;

    /// <summary>Whether each request was fulfilled when it was last shown.</summary>
    private bool[] _cratesInternalState = [];

    /// <param name="Completed">Whether the request is fulfilled in this crate.</param>
    public readonly record struct BoatWindowCrateItemData(Key Item, int CurrentAmount, int MaxAmount, bool Completed);

    public void ResetInternalState(List<BoatWindowCrateItemData> data)
    {
        _cratesInternalState = [.. data.Select(static item => item.Completed)];
        Items.ShowEach(data, static (item, request) =>
        {
            item.ResetDropAnimation();
            item.SceneObject.ActiveSelf = !request.Completed;
        });
    }

    /// <summary>Shows the requests. One that was just fulfilled drops into the crate.</summary>
    public void SetData(List<BoatWindowCrateItemData> data)
    {
        foreach (var (i, request) in data.Index())
        {
            Items[i].SetData(request.Item, request.CurrentAmount, request.MaxAmount);
            if (request.Completed && !_cratesInternalState[i])
                Items[i].PlayDropAnimation();

            _cratesInternalState[i] = request.Completed;
        }
    }

    public void PlayHideAnimation() => Animation.Play(backwards: false);
}

[NeedsAnimationEvent("Dropped")]
public sealed class BoatWindowCrateItem : Component, IAnimationListener
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Amount = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public SceneObject ItemSelection = null!;
    [UiRef] public Animator Animator = null!;

    /// <summary>The place at which the deposit widget opens.</summary>
    [UiRef] public Rectangle TooltipPositionRight = null!;

    /// <inheritdoc cref="TooltipPositionRight"/>
    [UiRef] public Rectangle TooltipPositionLeft = null!;

    public Color ConditionSatisfied;
    public Color ConditionUnsatisfied;

    public event Action? OnDropdownAnimationComplete;

    public Key Resource { get; private set; }

    public void SetData(Key resource, int currentAmount, int maxAmount)
    {
        Resource = Icon.ZoneType = resource;
        Amount.Text = $"{currentAmount} / {maxAmount}";
        Amount.Color = currentAmount < maxAmount ? ConditionUnsatisfied : ConditionSatisfied;
    }

    public void SetItemSelected(bool isSelected) => ItemSelection.ActiveSelf = isSelected;

    public void PlayDropAnimation() => SetDropped(true);

    public void ResetDropAnimation() => SetDropped(false);

    public void OnAnimationEvent(AnimationEvent moment)
    {
        SceneObject.ActiveSelf = false;
        OnDropdownAnimationComplete?.Invoke();
    }

    private void SetDropped(bool isDropped)
    {
        Animator.SetBool("Drop", isDropped);
        Button.Interactable = !isDropped;
    }
}

/// <summary>Shows the rewards for a number of full crates.</summary>
public sealed class BoatWindowRewardListItem : Component
{
    [UiRef] public BoatWindowRewardListItemCrate[] Crates = [];
    [UiRef] public RewardItem[] Rewards = [];
    [UiRef] public Animator LockedUnlockedAnimator = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    public void SetData(IReadOnlyList<ZoneIntData> rewards, int availableTiers, int completedTiers)
    {
        var isUnlocked = completedTiers >= availableTiers;
        RewardItem.ShowAll(Rewards, rewards);
        Crates.ShowEach(
            [.. Enumerable.Range(0, availableTiers)], (BoatWindowRewardListItemCrate crate, int i) =>
                crate.SetTick(completedTiers >= availableTiers - i));
        TooltipSource.ToolTipAdditionalData =
            new TranslationKey(isUnlocked ? "CargoFerry.rewardTooltipUnlocked" : $"CargoFerry.rewardTooltipLocked{availableTiers}");
        LockedUnlockedAnimator.SetBool("unlocked", isUnlocked);
    }
}

public sealed class BoatWindowRewardListItemCrate : Component
{
    [UiRef] public SceneObject TickIcon = null!;

    public void SetTick(bool on) => TickIcon.ActiveSelf = on;
}

public sealed class RewardItem : Component
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Amount = null!;

    public static void ShowAll(RewardItem[] views, IReadOnlyList<ZoneIntData> rewards) =>
        views.ShowEach(rewards, static (view, reward) => view.SetData(reward.ZoneType, reward.Value));

    public void SetData(Key icon, int amount)
    {
        Icon.ZoneType = icon;
        Amount.Text = StringViewFormatter.IntToStringSeparator(amount);
    }
}

/// <summary>Shows a good that the ferry will ask for next time.</summary>
public sealed class NextOrderItemView : Component
{
    [UiRef] public ZoneTypeImage ZoneTypeImage = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    public Key ZoneType => ZoneTypeImage.ZoneType;

    public void Init(Key key)
    {
        ZoneTypeImage.ZoneType = key;
        TooltipSource.ZoneTypeSource = key;
        SceneObject.ActiveSelf = true;
    }
}

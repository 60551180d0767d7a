/*
 * Shows one order slot as a card and reports presses and finished fades to its owner through
 * events. SetData fills in the goods, rewards and background, while SetState separately drives the
 * selection frame and the animator. The card decides nothing about the order: whether it is
 * fulfilled, selected or open to presses is set from outside. The events carry the slot index or
 * the card itself, so one handler can serve many cards.
 */
namespace Pallmere.Game.Farm;

/// <summary>The note of one slot. It shows what its order needs and pays, and whether it can be delivered.</summary>
[NeedsAnimationEvent(NoteFadeInFinished)]
public sealed class TaskboardOrderView : Component, IPressHandler, IAnimationListener
{
    private const string NoteFadeInFinished = "NoteFadeInFinished";
    private const string TimerFadeInFinished = "TimerFadeInFinished";

    [UiRef] public Animator Animator = null!;
    [UiRef] public SceneObject CompleteIcon = null!;
    [UiRef] public ZoneTypeImage[] Wanted = [];
    [UiRef] public BoostAmountView[] Rewards = [];
    [UiRef] public ZoneTypeImage[] RareMaterials = [];
    [UiRef] public SceneObject RareMaterialsGroup = null!;
    [UiRef(Optional = true, Own = true)] public UiDynamicReferenceComponent? UiDynamicReference;
    [UiRef(Optional = true)] public SceneObject? MarketChallengeBackground;
    [UiRef] public SceneObject OrderRegular = null!;
    [UiRef] public SceneObject OrderRare = null!;
    [UiRef] public SceneObject OrderFriendship = null!;
    [UiRef] public SceneObject OrderVideoAd = null!;

    /// <summary>Covers the background, which depends on the order.</summary>
    [UiRef] public SceneObject SelectedFrame = null!;

    public event Action<int>? OnTimerFadeInFinished;

    public event Action<int>? OnNoteFadeInFinished;

    public event Action<TaskboardOrderView>? OnOrderViewSelected;

    /// <summary>
    /// The numbers are sent to the animator as its "State" integer, so changing them also changes
    /// which animation state is requested.
    /// </summary>
    public enum TaskStates
    {
        IsIdle = 0,
        IsNew = 1,
        IsSelected = 2,
        IsTimer = 3,
        IsTimerSelected = 4,
        TimerFadeIn = 5,
    }

    public int SlotIndex { get; private set; }

    public ZoneOrderBoardSlotState OrderSlot { get; private set; }

    public bool IsOrderFulfilled { get; private set; }

    /// <summary>
    /// False until the owner sets it, and presses are ignored until then.
    /// </summary>
    public bool IsInteractable { get; set; }

    public TaskStates State { get; private set; }

    /// <summary>Whether the reward is shown with its amount. All other rewards are rare ones.</summary>
    public static bool IsRegularReward(ZoneIntData reward) =>
        reward.ZoneType is Key.IT_RiftKey or Key.FriendshipPoints
            || ZoneKeyLookUp.IsInGroup(reward.ZoneType, ZoneTypeNames.Group.UserResources);

    public void SetData(int slotId, ZoneOrderBoardSlotState orderSlot, bool isOrderFulfilled)
    {
        SlotIndex = slotId;
        OrderSlot = orderSlot;
        IsOrderFulfilled = isOrderFulfilled;
        var order = orderSlot.OrderConfigData;
        CompleteIcon.ActiveSelf = isOrderFulfilled;
        UiDynamicReference?.Reference = new UiReferenceKey(Key.None, order.OrderId, Key.None);

        // An order without stacks is treated as one that needs no goods, whereas Reward must not
        // be null.
        Wanted.ShowEach(order.Stacks ?? [], static (image, stack) => image.ZoneType = stack.ZoneType);
        Rewards.ShowEach(order.Reward.FindAll(IsRegularReward), static (view, reward) =>
        {
            view.ResourceIcon.ZoneType = reward.ZoneType;
            view.AmountLabel.Text = $"{reward.Value}";
        });
        // Index() runs before the filter, so each entry keeps its position in the full reward
        // list. With one regular reward followed by three rare ones and two images, the entries
        // carry 1, 2 and 3, and the warning below names index 3.
        var rare = order.Reward.Index().Where(static entry => !IsRegularReward(entry.Item)).ToList();
        RareMaterials.ShowEach(rare, static (image, entry) => image.ZoneType = entry.Item.ZoneType);
        foreach (var (index, _) in rare.Skip(RareMaterials.Length))
            CoreLogger.Warning($"Too many rewards. Can't display reward index {index}");

        // Based on the rewards and not on the images, so the group is shown for any reward that
        // IsRegularReward rejects.
        RareMaterialsGroup.ActiveSelf = rare.Count > 0;
        SetTaskBackground(order.OrderType, hasSpecialReward: rare.Count > 0);
    }

    public void SetState(TaskStates state)
    {
        State = state;
        SelectedFrame.ActiveSelf = state is TaskStates.IsSelected or TaskStates.IsTimerSelected;
        Animator.SetInteger("State", (int)state);
    }

    public void UpdateMarketChallengeSkin(bool hasMarketChallengeEvent) => MarketChallengeBackground?.ActiveSelf = hasMarketChallengeEvent;

    /// <summary>
    /// Turns the text of an animation event into a C# event for this slot; any other text is
    /// ignored.
    /// </summary>
    public void OnAnimationEvent(AnimationEvent moment)
    {
        if (moment.Text == TimerFadeInFinished)
            OnTimerFadeInFinished?.Invoke(SlotIndex);
        else if (moment.Text == NoteFadeInFinished)
            OnNoteFadeInFinished?.Invoke(SlotIndex);
    }

    /// <summary>
    /// Selection happens on the press and not on the release, which is why OnPointerUp is empty.
    /// </summary>
    public void OnPointerDown(PointerData pointer)
    {
        if (IsInteractable)
            OnOrderViewSelected?.Invoke(this);
    }

    public void OnPointerUp(PointerData pointer) { }

    /// <summary>
    /// The order type wins over the rewards: a video or friendship order keeps its own background
    /// even with a rare reward. Only other types choose between rare and regular. All four objects
    /// are set each time, so the background of the card's previous order is switched off.
    /// </summary>
    private void SetTaskBackground(ZoneOrderType type, bool hasSpecialReward)
    {
        var shown = type switch
        {
            ZoneOrderType.VideoAd => OrderVideoAd,
            ZoneOrderType.Friendship => OrderFriendship,
            _ => hasSpecialReward ? OrderRare : OrderRegular,
        };
        foreach (var background in (SceneObject[])[OrderRegular, OrderRare, OrderFriendship, OrderVideoAd])
            background.ActiveSelf = background == shown;
    }
}

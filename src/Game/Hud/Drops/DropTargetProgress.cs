/*
 * Keeps a counter at its old amount while goods fly to it, and raises it as icons land. Init takes
 * the functions that return the true amount and subscribes to the messages. DropResource stops the
 * polling, OnArrived then adds what has landed, and a timeout ends in ForceUpdate, which shows the
 * true amount and polls again once per second. Show stores the amount in _currentAmount and passes
 * it to Display, which writes the text and calls SetBar. The subclasses override SetBar to draw
 * the share.
 */
namespace Pallmere.Game.Hud;

/// <summary>
/// Shows an amount that rises while flying goods land. If the icons are late or don't come, it changes to the true amount by itself. An
/// amount that falls is counted down.
/// </summary>
[ForElement("Label", "Row", "Box", "Button")]
public class DropTargetProgress : Component
{
    /// <summary>
    /// The longest wait for icons after a change of the amount. An arrival replaces it with the
    /// short one.
    /// </summary>
    private const float LongTimeout = 3;
    private const float ShortTimeout = 0.5f;
    private const float CountDownTime = 0.5f;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;

    [UiRef(Optional = true)] public Label? Text;
    public bool IncludeMaxAmountInText;
    public bool HideMaxAmountWhenFull;
    public bool ColorChangeWhenMaxAmountReached;
    public Color MaxAmountColor = Color.White;

    private ZoneTypeNames.Group _category;
    private Key _zoneType;
    private Func<int> _getCurrentAmount = null!;
    private Func<int>? _getMaxAmount;
    /// <summary>
    /// Subscribes to the message type given to Init. It is kept because OnDisabled drops the
    /// subscriptions and OnEnabled, which doesn't know the type, has to renew them.
    /// </summary>
    private Action? _genericMessageSubscription;
    private int _currentAmount;
    private int _maxAmount;
    /// <summary>
    /// The sum of the amounts announced since the last ForceUpdate. Arrivals don't lower it; a
    /// value above zero tells OnArrived to count up step by step.
    /// </summary>
    private int _numberOfItemsSpawned;
    private Tween? _countDownTween;
    private bool _messagesSubscribed;
    private bool _animationTriggered;
    private bool _hasDisplayed;
    private Color _defaultColor;

    /// <summary>Called once, when the next count has ended.</summary>
    public Action? AfterFinishOnce { get; set; }

    /// <summary>
    /// Runs before Init and NotifyValueChanged read the amount, but not before a poll, an arrival
    /// or ForceUpdate.
    /// </summary>
    public Action? BeforeValueChange { get; set; }

    /// <summary>Returns which share of the bar an amount fills.</summary>
    public Func<int, float>? NormalizeFn { get; set; }

    /// <typeparam name="T">The message that tells of a change of the amount.</typeparam>
    /// <param name="category">The category of the flying goods, or None for any.</param>
    /// <param name="zoneType">The type of the flying goods, or None for the whole category.</param>
    public void Init<T>(
        ZoneTypeNames.Group category, Key zoneType, Func<int> getCurrentAmount, Func<int>? getMaxAmount = null)
        where T : IMessage
    {
        BeforeValueChange?.Invoke();
        NormalizeFn ??= Normalize;
        _category = category;
        _zoneType = zoneType;
        _getCurrentAmount = getCurrentAmount;
        _getMaxAmount = getMaxAmount;
        _currentAmount = getCurrentAmount();
        _animationTriggered = false;
        _genericMessageSubscription = () => MessageHub.Subscribe<T>(_ => RunLater(null, NotifyValueChanged), this);
        TickProvider.TriggerDelayed(CheckResourceSpawnAndUpdate);
        SubscribeToMessages();
        StartPolling();
    }

    public void NotifyValueChanged()
    {
        BeforeValueChange?.Invoke();
        var end = _getCurrentAmount();
        _countDownTween?.Kill();
        // Only a fall is shown here. A rise from 10 to 15 leaves 10 on display until icons land or
        // the timeout runs out.
        if (end < _currentAmount)
            _countDownTween = Tween.Value(_currentAmount, end, CountDownTime, amount => Show((int)MathF.Round(amount))).For(this).Play();
        StartTimeout(LongTimeout);
    }

    /// <summary>Stops counting and shows the true amount.</summary>
    public void ForceUpdate()
    {
        _numberOfItemsSpawned = 0;
        _countDownTween?.Kill();
        Show(_getCurrentAmount());
        StartPolling();
    }

    /// <summary>
    /// Draws an amount without storing it. The colour depends on _currentAmount, so Show sets that
    /// first.
    /// </summary>
    public void Display(int amount)
    {
        _hasDisplayed = true;
        _maxAmount = _getMaxAmount?.Invoke() ?? _maxAmount;
        if (Text != null)
        {
            // With a maximum of 5 and both options on, 3 gives "3/5" and 5 gives "5".
            Text.Text = IncludeMaxAmountInText && !(HideMaxAmountWhenFull && amount >= _maxAmount) ? $"{amount}/{_maxAmount}" : $"{amount}";
            Text.Color = ColorChangeWhenMaxAmountReached && _getMaxAmount != null && _currentAmount >= _maxAmount
                ? MaxAmountColor
                : _defaultColor;
        }

        // Without a positive maximum the bar stays as it is, which also keeps Normalize from
        // dividing by zero.
        if (_maxAmount > 0)
            SetBar(NormalizeFn!(amount));
    }

    /// <summary>Called when icons start to fly to this counter.</summary>
    public void DropResource(Key resourceType, int amount)
    {
        if (!Takes(resourceType))
            return;
        // A poll would show the full amount before the icons land.
        StopPolling();
        _animationTriggered = true;
        _numberOfItemsSpawned += amount;
    }

    public float Normalize(int amount) => Math.Clamp((float)amount / _maxAmount, 0, 1);

    public bool CanBeAcceptedByGroupAndType(ZoneTypeNames.Group group, Key type) =>
        (_category == default || _category == group) && (_zoneType == default || _zoneType == type);

    public void InvokeFinishedCallback()
    {
        // Cleared before the call, so that the callback can set a new one for the next count.
        var callback = AfterFinishOnce;
        AfterFinishOnce = null;
        _animationTriggered = false;
        callback?.Invoke();
    }

    /// <summary>
    /// Marks a count as running, so that OnTick or OnArrived calls AfterFinishOnce once the true
    /// amount is reached.
    /// </summary>
    public void ResetAnimationTrigger() => _animationTriggered = true;

    protected virtual void SetBar(float normalizedValue) { }

    protected override void OnCreated()
    {
        Text ??= Get<Label>();
        _defaultColor = Text?.Color ?? Color.White;
    }

    protected override void OnEnabled() => SubscribeToMessages();

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
        _messagesSubscribed = false;
        _countDownTween?.Kill();
        StopAllRoutines();
        StopPolling();
    }

    private void SubscribeToMessages()
    {
        // Init and OnEnabled may come in either order. The call that finds the component running
        // and the message type known subscribes, and the flag prevents a second subscription.
        if (_genericMessageSubscription == null || _messagesSubscribed || !IsRunning)
            return;
        MessageHub.Subscribe<ResourceDropArrivedEvent>(OnArrived, this);
        MessageHub.Subscribe<ZoneLootCollectedEvent>(
            loot => Array.ForEach(loot.LootList, item => DropResource(item.ZoneType, item.Value)), this);
        MessageHub.Subscribe<ResourcesDroppedEvent>(drop => DropResource(drop.ResourceType, drop.ItemAmount), this);
        MessageHub.Subscribe<ZoneGiftExplosionEvent>(OnGiftExplosion, this);
        _genericMessageSubscription();
        _messagesSubscribed = true;
    }

    private bool Takes(Key resource) =>
        IsRunning && CanBeAcceptedByGroupAndType(ResourceDropsView.GetFlyingResourceGroup(resource), resource);

    private void OnGiftExplosion(ZoneGiftExplosionEvent explosion)
    {
        foreach (var reward in explosion.Rewards)
        {
            DropResource(reward.ZoneType, reward.Value);
            RunLater(new WaitForSeconds(explosion.Delay), ForceUpdate);
        }
    }

    private void OnArrived(ResourceDropArrivedEvent arrival)
    {
        if (!Takes(arrival.Resource))
            return;
        // Without an announced drop there is no count to keep up, so the true amount appears at
        // once.
        if (_numberOfItemsSpawned < 1)
        {
            Show(_getCurrentAmount());
            return;
        }

        _countDownTween?.Kill();
        var sum = _currentAmount + arrival.Amount;
        var end = _getCurrentAmount();
        // The count stops at the true amount: from 10, with 15 as the true amount, two arrivals of
        // 3 give 13 and then 15, and the second ends the count.
        _currentAmount = Math.Min(sum, end);
        if (sum >= end && _animationTriggered)
            InvokeFinishedCallback();
        Display(_currentAmount);
        StartTimeout(ShortTimeout);
    }

    private void CheckResourceSpawnAndUpdate()
    {
        // A counter that has never shown an amount can't keep the old one until the goods land.
        if (this.IsAlive() && (!_hasDisplayed || !ItemManager.HasIncomingResources(_category, _zoneType)))
            Display(_currentAmount);
    }

    private void StartTimeout(float seconds)
    {
        StopPolling();
        // Ends the earlier wait, so that each arrival postpones ForceUpdate. Other routines begun
        // by RunLater end too.
        StopAllRoutines();
        RunLater(new WaitForSeconds(seconds), ForceUpdate);
    }

    /// <param name="wait">What the routine waits for, or null for the next frame.</param>
    private void RunLater(object? wait, Action action)
    {
        if (IsRunning)
            StartRoutine(Run());

        IEnumerator Run()
        {
            yield return wait;
            action();
        }
    }

    private void StartPolling() => TickProvider.Subscribe(OnTick, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);

    private void StopPolling() => TickProvider.Unsubscribe(OnTick, TriggerType.OncePerSecondRealTime);

    private void OnTick(float delta)
    {
        if (!IsRunning)
        {
            StopPolling();
            return;
        }

        var amount = _getCurrentAmount();
        // Tested before the new amount is shown, so a count that a poll completes ends one tick
        // later.
        if (_animationTriggered && _currentAmount >= amount)
            InvokeFinishedCallback();
        if (amount != _currentAmount)
            Show(amount);
    }

    private void Show(int amount) => Display(_currentAmount = amount);
}

/// <summary>Shows the amount with a slider that the player can't move.</summary>
[Spare]
public sealed class DropTargetProgressSlider : DropTargetProgress
{
    [UiRef] public Slider Slider = null!;

    protected override void SetBar(float normalizedValue) => Slider.Value = normalizedValue;
}

/// <summary>Shows the amount with a rectangle, whose size in the template stands for the full amount.</summary>
[Spare]
public sealed class DropTargetProgressRect : DropTargetProgress
{
    [UiRef] public Rectangle Bar = null!;
    public EOrientation Orientation;

    /// <summary>
    /// The size at creation, taken as the full bar. SetBar scales this and not the current size, or
    /// the bar would shrink with each call.
    /// </summary>
    private Vector2 _initialSizeDelta;

    public enum EOrientation
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public Action? OnProgressBarFullEvent { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        _initialSizeDelta = Bar.SizeDelta;
    }

    protected override void SetBar(float normalizedValue)
    {
        // A horizontal bar of 200 by 20 becomes 50 by 20 at a share of 0.25.
        Bar.SizeDelta = _initialSizeDelta * (
            Orientation == EOrientation.Horizontal ? new Vector2(normalizedValue, 1) : new Vector2(1, normalizedValue));
        // Called each time a full bar is drawn, not just when it becomes full.
        if (normalizedValue >= 1)
            OnProgressBarFullEvent?.Invoke();
    }
}

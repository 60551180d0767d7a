/*
 * Passes time on to callbacks, which are kept in one TickList per trigger type. Tick and the
 * LateUpdate methods pick the lists to call, and CallEvery holds back the slower types until
 * enough time has added up. A second map holds the origin of each callback, so that the callbacks
 * of one origin can be dropped together. The lists and the map have to change together.
 */
namespace Modules.Services.TickProviders;

/// <summary>Tells the game that time has passed. The frame loop drives it.</summary>
public sealed class TickProvider : ConfiguredAsset, ITickProviderTickable
{
    private const float DelayOncePerSecond = 1.0f;
    private const float DelayOncePer200Ms = 0.2f;

    private readonly Dictionary<TriggerType, TickList> _triggerTypeToSubscriptions = [];
    private readonly Dictionary<Action<float>, SubscriptionOrigin> _subscriptionToOrigin = [];

    private float _expiredTimeSinceLastUpdatePerSecond;
    private float _expiredTimeSinceLastUpdatePer200Ms;
    private float _expiredTimeSinceLastUpdatePerSecondRealLife;

    public void Subscribe(Action<float> action, SubscriptionOrigin subscriptionOrigin, TriggerType type = TriggerType.OncePerFrameGameTime)
    {
        if (!_triggerTypeToSubscriptions.TryGetValue(type, out var subscriptions))
            _triggerTypeToSubscriptions.Add(type, subscriptions = new TickList());
        if (subscriptions.Contains(action))
            return;
        // Add throws if the action is already subscribed under another type. It runs before the
        // list is changed, so the action isn't listed twice.
        _subscriptionToOrigin.Add(action, subscriptionOrigin);
        subscriptions.Add(action);
    }

    /// <summary>
    /// The type must be the one given to Subscribe, because it selects the list to search.
    /// </summary>
    public void Unsubscribe(Action<float> action, TriggerType type = TriggerType.OncePerFrameGameTime)
    {
        _subscriptionToOrigin.Remove(action);
        _triggerTypeToSubscriptions.GetValueOrDefault(type)?.Remove(action);
    }

    public void ClearAllSubscriptionsWithOrigin(SubscriptionOrigin subscriptionOrigin)
    {
        foreach (var subscriptions in _triggerTypeToSubscriptions.Values)
        {
            // Going backwards keeps the indexes that are still to be visited valid after RemoveAt.
            for (var i = subscriptions.Count - 1; i >= 0; i--)
            {
                var action = subscriptions[i];
                // An entry without an origin is dropped too, whichever origin is being cleared.
                if (!_subscriptionToOrigin.TryGetValue(action, out var origin))
                    WarnOfLostOrigin(action);
                else if (origin != subscriptionOrigin)
                    continue;
                _subscriptionToOrigin.Remove(action);
                subscriptions.RemoveAt(i);
            }
        }
    }

    /// <summary>
    /// Each call makes a new DelayedTrigger, so Run has a different target each time and the same
    /// action can wait more than once.
    /// </summary>
    public void TriggerDelayed(Action action, SubscriptionOrigin origin = SubscriptionOrigin.System) =>
        Subscribe(new DelayedTrigger(this, action).Run, origin, TriggerType.OncePerLateUpdate);

    public void Tick(float passedTimeInSeconds)
    {
        CallEvery(DelayOncePerSecond, TriggerType.OncePerSecondRealTime, passedTimeInSeconds, ref _expiredTimeSinceLastUpdatePerSecondRealLife);
        Call(TriggerType.OncePerFrameRealTime, passedTimeInSeconds);
        Call(TriggerType.OncePerFrameGameTime, passedTimeInSeconds);
        CallEvery(DelayOncePer200Ms, TriggerType.OncePer200MsGameTime, passedTimeInSeconds, ref _expiredTimeSinceLastUpdatePer200Ms);
        CallEvery(DelayOncePerSecond, TriggerType.OncePerSecondGameTime, passedTimeInSeconds, ref _expiredTimeSinceLastUpdatePerSecond);
    }

    public void LateUpdateTick() => Call(TriggerType.OncePerLateUpdate, Time.Delta);

    public void LateUpdateAfterCameraTick() => Call(TriggerType.OncePerLateUpdateAfterCamera, Time.Delta);

    public void LateUpdateEndOfFrameTick() => Call(TriggerType.OncePerLateUpdateEndOfFrame, Time.Delta);

    private void Call(TriggerType type, float passedTimeInSeconds) =>
        _triggerTypeToSubscriptions.GetValueOrDefault(type)?.Call(passedTimeInSeconds);

    // Time beyond the delay isn't carried over: after a slow frame there is one call, with all the time that has passed.
    private void CallEvery(float delay, TriggerType type, float passedTimeInSeconds, ref float expiredTime)
    {
        // With a delay of 0.2 and frames of 0.15 seconds, the first frame only adds up, and the
        // second calls with 0.3 and starts again at 0.
        expiredTime += passedTimeInSeconds;
        if (expiredTime < delay)
            return;
        Call(type, expiredTime);
        expiredTime = 0;
    }

    private static void WarnOfLostOrigin(Action<float> action) => CoreLogger.Warning(
        $"Subscription {action.Method.Name} {action.Target} has been already dropped from '_subscriptionToOrigin' list");

    private sealed class DelayedTrigger(TickProvider ticks, Action action)
    {
        public void Run(float passedTimeInSeconds)
        {
            // Unsubscribing first keeps it to a single run even if the action throws; TickList
            // then logs the exception.
            ticks.Unsubscribe(Run, TriggerType.OncePerLateUpdate);
            action();
        }
    }
}

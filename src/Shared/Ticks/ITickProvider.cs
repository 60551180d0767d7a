namespace Modules.Services.TickProviders;

public interface ITickProvider
{
    /// <param name="action">Gets the seconds since its last call. An action can only have one subscription at a time.</param>
    void Subscribe(Action<float> action, SubscriptionOrigin subscriptionOrigin, TriggerType type = TriggerType.OncePerFrameGameTime);

    void Unsubscribe(Action<float> action, TriggerType type = TriggerType.OncePerFrameGameTime);

    void ClearAllSubscriptionsWithOrigin(SubscriptionOrigin subscriptionOrigin);

    /// <summary>Runs the action once, in the next late update. If several actions wait for it, the newest runs first.</summary>
    void TriggerDelayed(Action action, SubscriptionOrigin origin = SubscriptionOrigin.System);
}

/// <summary>The methods that the frame loop calls.</summary>
public interface ITickProviderTickable : ITickProvider
{
    void Tick(float passedTimeInSeconds);
    void LateUpdateTick();
}

namespace Pallmere.Game.Ui;

/// <summary>Counts down to a time of the game's clock. After that time it keeps its last text, until its owner stops it.</summary>
public sealed class CountdownView : TimerView
{
    [Install] public ITimeProvider TimeService = null!;

    private DateTime _finishedAt;
    private bool _showAllDigits;

    public void StartUpdate(DateTime finishedAt, bool showAllDigits = false)
    {
        _finishedAt = finishedAt;
        _showAllDigits = showAllDigits;
        OnTick(0);
        TickProvider.Subscribe(OnTick, SubscriptionOrigin.Zone, TriggerType.OncePerSecondGameTime);
    }

    public void StopUpdate() => TickProvider.Unsubscribe(OnTick, TriggerType.OncePerSecondGameTime);

    protected override void OnDestroyed() => StopUpdate();

    private void OnTick(float deltaTime) => UpdateTimer(_finishedAt - TimeService.GetDateTimeNow(), _showAllDigits);
}

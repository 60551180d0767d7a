/*
 * Asks the simulation once per second of game time how long a process still runs, then updates the
 * text, its colour and the bar. StartUpdate stores the id and shows the first value at once. Ticks
 * end when the process is gone, when StopUpdate is called or when the component is destroyed.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the remaining time of a process in the simulation until the process is removed.</summary>
public sealed class CooldownView : TimerView
{
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInfoService InfoService = null!;

    private ProcessId _processId;

    public void StartUpdate(ProcessId processId)
    {
        if (!processId.IsValid)
        {
            CoreLogger.Warning("CooldownView: ProcessId is invalid");
            return;
        }

        _processId = processId;
        // Subscribes before the first tick because that tick unsubscribes if the process is
        // already gone. In the other order the subscription would outlive it.
        TickProvider.Subscribe(OnTick, SubscriptionOrigin.Zone, TriggerType.OncePerSecondGameTime);
        OnTick(0);
    }

    public void StopUpdate() => TickProvider.Unsubscribe(OnTick, TriggerType.OncePerSecondGameTime);

    public override void UpdateTimer(TimeSpan timeLeft, bool showAllDigits = false)
    {
        if (timeLeft > TimeSpan.Zero)
            base.UpdateTimer(timeLeft);
        else if (TimeLeftText.IsAlive())
            TimeLeftText.Text = Loca.GetText("ready");
    }

    protected override void OnDestroyed() => StopUpdate();

    private void OnTick(float deltaTime)
    {
        var processes = InfoService.Stage.Process;
        if (!processes.HasProcessData(_processId))
        {
            StopUpdate();
            // Zero time makes UpdateTimer write the "ready" text, and the bar treats a zero
            // duration as nothing left.
            Show(TimeSpan.Zero, TimeSpan.Zero, isBoosted: false);
            return;
        }

        var duration = processes.GetProcessDuration(_processId);
        var timeLeft = processes.GetTimeUntilProcessFinished(_processId, TimeService.GetDateTimeNow());
        Show(timeLeft, duration, processes.GetRawDuration(_processId) != duration);
    }

    private void Show(TimeSpan timeLeft, TimeSpan duration, bool isBoosted)
    {
        SetTimeTextColor(isBoosted);
        UpdateTimer(timeLeft);
        UpdateProgressBar(timeLeft, duration);
    }
}

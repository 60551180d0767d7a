namespace Pallmere.Game.Diagnostics;

public enum ConsentInteraction
{
    NoInteraction,
    AcceptAll,
    DenyAll,
}

/// <summary>Asks the question and keeps the answers, each under a controller id. No callback comes inside its call.</summary>
public interface IConsentPlatform
{
    /// <summary>Names the answer that this device goes by; empty without one.</summary>
    string ControllerId { get; }

    bool IsAllAccepted { get; }

    /// <param name="onReady">Is told whether the player must still be asked.</param>
    void Initialize(Action<bool> onReady);

    /// <param name="onRestored">Is told whether the player must still be asked.</param>
    void RestoreUserSession(string controllerId, Action<bool> onRestored, Action<string> onError);

    void ShowFirstLayer(Action<ConsentInteraction> onDismiss);

    void GetConsentString(Action<string> onData);

    /// <summary>The device forgets which answer was its own.</summary>
    void Reset();
}

/// <summary>Our own card, with the answers in the device's preferences.</summary>
public sealed class ConsentPlatform : ConfiguredAsset, IConsentPlatform
{
    private const string ControllerIdKey = "Consent.ControllerId";

    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public IUiServiceWrapper UiServiceWrapper = null!;

    public string ControllerId => Preferences.GetString(ControllerIdKey);

    public bool IsAllAccepted => AnswerOf(ControllerId) == ConsentInteraction.AcceptAll;

    public void Initialize(Action<bool> onReady) => Later(() => onReady(AnswerOf(ControllerId) == ConsentInteraction.NoInteraction));

    public void RestoreUserSession(string controllerId, Action<bool> onRestored, Action<string> onError) => Later(() =>
    {
        if (AnswerOf(controllerId) == ConsentInteraction.NoInteraction)
        {
            onError("No answer is known for this controller id.");
            return;
        }

        Preferences.SetString(ControllerIdKey, controllerId);
        onRestored(false);
    });

    public void ShowFirstLayer(Action<ConsentInteraction> onDismiss) =>
        UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(ConsentView)), new ConsentView.UiData(answer =>
        {
            if (answer != ConsentInteraction.NoInteraction)
                Keep(answer);
            Later(() => onDismiss(answer));
        }));

    /// <summary>Only a registered platform may write such a string, so ours is empty.</summary>
    public void GetConsentString(Action<string> onData) => Later(() => onData(""));

    public void Reset() => Preferences.Delete(ControllerIdKey);

    private static string AnswerKey(string controllerId) => $"Consent.Answer.{controllerId}";

    private static ConsentInteraction AnswerOf(string controllerId) => (ConsentInteraction)Preferences.GetInt(AnswerKey(controllerId));

    private void Keep(ConsentInteraction answer)
    {
        if (ControllerId == "")
            Preferences.SetString(ControllerIdKey, Guid.NewGuid().ToString("N"));
        Preferences.SetInt(AnswerKey(ControllerId), (int)answer);
        Preferences.Save();
    }

    private void Later(Action answer) => TimedTaskService.AddAccurateTask(0, _ => answer());
}

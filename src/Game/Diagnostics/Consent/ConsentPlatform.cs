namespace Pallmere.Game.Diagnostics;

public enum ConsentInteraction
{
    NoInteraction,
    AcceptAll,
    DenyAll,
}

/// <summary>Asks for consent and stores the answers, each under a controller id. No callback is called during a call.</summary>
public interface IConsentPlatform
{
    /// <summary>The id of the answer that this device uses, or an empty text if there is none.</summary>
    string ControllerId { get; }

    bool IsAllAccepted { get; }

    /// <param name="onReady">Called with whether the player still has to be asked.</param>
    void Initialize(Action<bool> onReady);

    /// <param name="onRestored">Called with whether the player still has to be asked.</param>
    void RestoreUserSession(string controllerId, Action<bool> onRestored, Action<string> onError);

    void ShowFirstLayer(Action<ConsentInteraction> onDismiss);

    void GetConsentString(Action<string> onData);

    /// <summary>Forgets which answer this device uses.</summary>
    void Reset();
}

/// <summary>Asks with a screen of the game, and stores the answers in the device's preferences.</summary>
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

    /// <summary>Only a registered platform may create such a text, so it is empty here.</summary>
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

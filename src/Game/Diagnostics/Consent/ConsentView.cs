/*
 * Shows two buttons and reports the outcome through the callback in its data, at most once for
 * each set of data.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>Asks for consent to personalised advertising and tracking. Closing the screen doesn't count as an answer.</summary>
public sealed class ConsentView : GameUiView, IBackKeyHandler
{
    [UiRef] public Button AllowButton = null!;
    [UiRef] public Button DenyButton = null!;

    private UiData? _data;

    public override void SetInitialData(IUiData? data) => _data = (UiData)data!;

    public void OnBackKey() => CloseView();

    protected override void OnLoaded()
    {
        AllowButton.Clicked.Add(() => Answer(ConsentInteraction.AcceptAll));
        DenyButton.Clicked.Add(() => Answer(ConsentInteraction.DenyAll));
    }

    /// <summary>
    /// Also covers the back key. After a button was pressed, the data is gone and this reports
    /// nothing.
    /// </summary>
    protected override void OnClosingView() => Tell(ConsentInteraction.NoInteraction);

    private void Answer(ConsentInteraction answer)
    {
        Tell(answer);
        CloseView();
    }

    /// <summary>
    /// Clears the data before the call, so a callback that closes the screen can't cause a second
    /// report.
    /// </summary>
    private void Tell(ConsentInteraction answer)
    {
        (var data, _data) = (_data, null);
        data?.OnDismiss(answer);
    }

    public sealed record UiData(Action<ConsentInteraction> OnDismiss) : IUiData;
}

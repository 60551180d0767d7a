/*
 * Opens with the one widget that fits the requested type, lets the tester enter a value and passes
 * it to the cheat. SetInitialData stores the caller's data and activates the widget, Execute reads
 * the value from it, and OnClosed informs the caller whether or not the cheat was run.
 */
namespace Pallmere.Game.Player;

/// <summary>Returns the entries that a widget lists, at once or later.</summary>
public delegate void CheatParametersGetDataDelegate(object? parameter, Action<object?> onFinishedCallback);

/// <param name="Action">The cheat, which receives the value of the widget.</param>
public sealed record CheatParametersUiData(
    string WindowTitle, string? OptionalDescription, Action<object> Action, CheatParametersGetDataDelegate? GetData,
    object? CallingInstance,
    Type WidgetType, Action? OnDialogOpen = null, Action? OnDialogClose = null) : IUiData;

/// <summary>Asks a tester for the value that a cheat needs.</summary>
[Spare]
public sealed class CheatParametersDialogView : GameUiView
{
    [UiRef] public Label Headline = null!;
    [UiRef] public Label Description = null!;
    [UiRef] public Button CancelButton = null!;
    [UiRef] public Button ExecuteButton = null!;

    private CheatParametersUiData? _callerData;
    private AbstractCheatParameterWidget? _activeWidget;

    public override void SetInitialData(IUiData? data)
    {
        _callerData = (CheatParametersUiData)data!;
        _callerData.OnDialogOpen?.Invoke();
        Headline.Text = _callerData.WindowTitle;
        Description.Text = _callerData.OptionalDescription ?? "";

        // Inactive widgets are included because an earlier opening may have switched off the one
        // needed now.
        var widgets = SceneObject.GetAllInChildren<AbstractCheatParameterWidget>(includeInactive: true);
        // A widget derived from the requested type fits too, and the first match wins. Without a
        // match, all widgets are switched off before the exception is thrown.
        _activeWidget = widgets.Find(_callerData.WidgetType.IsInstanceOfType);
        widgets.ForEach(widget => widget.SceneObject.ActiveSelf = widget == _activeWidget);
        (_activeWidget ?? throw new ArgumentException($"No widget of type {_callerData.WidgetType} found.")).Activate(_callerData.GetData);
    }

    protected override void OnLoaded()
    {
        CancelButton.Clicked.Add(Close);
        ExecuteButton.Clicked.Add(Execute);
    }

    protected override void OnClosed() => _callerData?.OnDialogClose?.Invoke();

    private void Execute()
    {
        // Without a valid value, the dialog stays open so that the tester can correct the input.
        if (_activeWidget?.GetCheatParameterValue() is not { } value)
            return;

        // The value has already been read, so closing first doesn't affect what the cheat
        // receives.
        Close();
        _callerData!.Action(value);
    }
}

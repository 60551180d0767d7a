namespace Pallmere.Game.Player;

/// <summary>Shows the farm on this device beside the farm of the social account, and asks which one to play.</summary>
public sealed class SwitchAccountPopupView : GameUiView
{
    [UiRef] public Button CancelButton = null!;
    [UiRef] public Button SwitchButton = null!;
    [UiRef] public Label SwitchAccountText = null!;
    [UiRef] public AccountSummaryView Local = null!;
    [UiRef] public AccountSummaryView Remote = null!;

    private SwitchAccountViewData? _data;

    public override void SetInitialData(IUiData? data)
    {
        _data = data as SwitchAccountViewData;
        if (_data == null)
        {
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Visual, $"UiData '{data}' is not of type {nameof(SwitchAccountViewData)}");
            Close();
            return;
        }

        SwitchAccountText.Text = Loca.GetText("ui.account.switchQuestion", _data.RemoteAccountName);
        Local.Show(_data.LocalAccountLevel, _data.LocalAccountSoftCurrency, _data.LocalAccountHardCurrency);
        Remote.Show(_data.RemoteAccountLevel, _data.RemoteAccountSoftCurrency, _data.RemoteAccountHardCurrency);
    }

    protected override void OnLoaded()
    {
        CancelButton.Clicked.Add(CloseView);
        SwitchButton.Clicked.Add(() =>
        {
            Answer(_data?.OnSwitchAction);
            CloseView();
        });
    }

    /// <summary>Anything but switching keeps this farm. The login may be waiting for the answer.</summary>
    protected override void OnClosingView() => Answer(_data?.OnCancelAction);

    private void Answer(Action? choice)
    {
        _data = null;
        choice?.Invoke();
    }
}

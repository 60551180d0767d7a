namespace Pallmere.Game.Ui;

/// <summary>Lets a tester choose one of several game states.</summary>
[Spare]
public sealed class ActiveZoneSelectionView : GameUiView
{
    [UiRef] public Dropdown Dropdown = null!;
    [UiRef] public Button OkButton = null!;

    public override void SetInitialData(IUiData? data) =>
        Dropdown.SetOptions(((ActiveZoneSelectionViewData)data!).ActiveZones.Select(static zone => zone.Id));

    protected override void OnLoaded() => OkButton.Clicked.Add(PublishZoneSelectionAndClose);

    private void PublishZoneSelectionAndClose()
    {
        CloseView();
        if (Dropdown.Options.ElementAtOrDefault(Dropdown.Value) is { } zone)
            MessageHub.Publish(new ZoneIdSelectedEvent(zone));
    }
}

/*
 * Shows a featured pack with its countdown and reports the pack when it is selected. The countdown
 * runs only while the button is enabled, so either SetData or OnEnabled starts it, whichever finds
 * both data and a running component.
 */
namespace Pallmere.Game.People;

/// <summary>The button for a featured pack beside the table.</summary>
public sealed class NpcGachaFeaturedAlbumButtonView : CharacterWidget
{
    [UiRef] public Button Button = null!;
    [UiRef] public ZoneTypeImage NpcImage = null!;
    [UiRef] public TimerWithColor EndTimer = null!;
    [UiRef] public SceneObject SelectedMarker = null!;
    [UiRef] public SceneObject NewOfferBanner = null!;

    private Key _gachaPack;
    private DateTime _endTime;

    public Action<Key>? OnButtonClicked { get; set; }

    public void SetData(Key gachaPackType, DateTime endTime)
    {
        _gachaPack = gachaPackType;
        _endTime = endTime;
        NpcImage.ZoneType = Player.FeaturedGachaPackInfo.GetFeaturedNpcs(gachaPackType)[0];
        NewOfferBanner.ActiveSelf = Player.FeaturedGachaPackInfo.HasUnseenFeaturedGachaPackOffer(Now);
        if (IsRunning)
            RestartTimer();
    }

    public void SetSelected(bool selected)
    {
        if (selected)
        {
            // Selecting by code notifies the listener just as a click does, and also takes away
            // the banner.
            OnButtonClicked?.Invoke(_gachaPack);
            NewOfferBanner.ActiveSelf = false;
        }
        SelectedMarker.ActiveSelf = selected;
    }

    protected override void OnCreated() => Button.Clicked.Add(() => SetSelected(true));

    protected override void OnEnabled()
    {
        // The component can be enabled before SetData, when there is no end time to count to.
        if (_gachaPack != Key.None)
            RestartTimer();
    }

    protected override void OnDisabled() => EndTimer.StopTimerUpdate();

    private void RestartTimer()
    {
        // Stops the earlier countdown first, because SetData can be called again while it runs.
        EndTimer.StopTimerUpdate();
        EndTimer.StartTimerUpdate(() => _endTime - Now);
    }
}

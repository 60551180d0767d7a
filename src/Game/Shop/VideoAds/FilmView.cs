/*
 * Runs a film of fixed length from a single clock, _elapsed, which stands still while the owner
 * reports a pause. Each update derives the countdown, the bar, the current shot and the turn of
 * the exhibit from that clock. Reaching the end or pressing the close button leads to End, which
 * reports whether the film was watched.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows things from the village on a turntable, one after the other.</summary>
public sealed class FilmView : GameUiView, IUpdate
{
    [UiRef] public ZoneType3dUI Exhibit = null!;
    [UiRef] public Label Caption = null!;
    [UiRef] public Label Countdown = null!;
    [UiRef] public Image Remaining = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Animator Cuts = null!;

    public AudioContainer? CutSound;

    [Install] private readonly FilmReel _reel = null!;

    private UiData? _showing;
    private float _elapsed;
    private int _shot;
    /// <summary>
    /// Not reset with the other values, so with 5 exhibits the first film shows 0, 1, 2 and the
    /// next 3, 4, 0.
    /// </summary>
    private int _firstShot;

    public override void SetInitialData(IUiData? data)
    {
        _showing = (UiData)data!;
        _elapsed = 0;
        // No shot has this number, so the first frame always cuts to an exhibit.
        _shot = -1;
        ShowFrame();
    }

    public void Update()
    {
        if (_showing is not { } showing || showing.IsPaused())
            return;
        _elapsed += Time.Delta;
        if (_elapsed < FilmReel.Seconds)
            ShowFrame();
        else
            End(wasWatched: true);
    }

    protected override void OnLoaded() => CloseButton.Clicked.Add(() => End(wasWatched: false));

    // The next film continues where this one would have ended.
    protected override void OnClosingView()
    {
        _showing = null;
        _firstShot += FilmReel.Shots;
    }

    private void ShowFrame()
    {
        var share = _elapsed / FilmReel.Seconds;
        Remaining.FillAmount = 1 - share;
        Countdown.Text = $"{MathF.Ceiling(FilmReel.Seconds - _elapsed)}";
        // After 4 of 8 seconds the share is 0.5, and 1.5 is cut off to shot 1. The modulo below
        // needs at least one exhibit.
        var shot = (int)(share * FilmReel.Shots);
        if (shot != _shot)
            CutTo(_reel.Exhibits[(_firstShot + (_shot = shot)) % _reel.Exhibits.Length]);
        // Each shot turns from 50 to -50 degrees, with 0 at its middle. The turn is skipped while
        // there is no model.
        Exhibit.ModelInstance?.Transform.LocalRotation =
            Rotation.Euler(-18, 0, 0) * Rotation.Euler(0, 50 - (share * FilmReel.Shots - shot) * 100, 0);
    }

    private void CutTo(Key exhibit)
    {
        Exhibit.SetZoneTypeAndCategory(exhibit, AssetCategory.Ui3dPrefab);
        Caption.Text = Translate(UiLoca.LocaName(exhibit));
        Cuts.SetTrigger("Cut");
        AudioService.PlayAudio(CutSound, 0, AudioChannel.Effects);
    }

    private void End(bool wasWatched)
    {
        // The report must come before Close, because OnClosingView clears _showing.
        _showing?.Ended(wasWatched);
        Close();
    }

    /// <param name="Ended">Called with whether the film was shown to its end.</param>
    public readonly record struct UiData(Func<bool> IsPaused, Action<bool> Ended) : IUiData;
}

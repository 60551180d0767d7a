/*
 * Runs the idle timer that shows and hides a board hint. Update counts the cooldown down while
 * neither block is set and then calls TryShow; once that succeeds, it calls Move in each frame
 * until Deactivate. A subclass supplies the hint itself and says in which cinematics it may
 * appear.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>The base class of hints that show the player what to do when nothing has happened for a while.</summary>
public abstract class MergeBoardHint : MergeBoardPart, IUpdate
{
    [Install] public ICinematicService CinematicService = null!;

    public float IdleSeconds = 2;

    /// <summary>
    /// True until the board opens, and again once it closes.
    /// </summary>
    private bool _isBlocked = true;
    private bool _isBlockedByCinematic;
    private float _cooldown;

    public bool IsShowing { get; private set; }

    public void SetBlock(bool isBlocked)
    {
        _isBlocked = isBlocked;
        if (!isBlocked)
            return;
        Deactivate();
        ResetCooldown();
    }

    public void Deactivate()
    {
        if (!IsShowing)
            return;
        IsShowing = false;
        Hide();
    }

    public void Update()
    {
        if (IsShowing)
        {
            Move();
        }
        else if (!_isBlocked && !_isBlockedByCinematic && (_cooldown -= Time.Delta) <= 0)
        {
            // Reset before the attempt, so that a failed TryShow is repeated after IdleSeconds and
            // not in the next frame.
            ResetCooldown();
            IsShowing = TryShow();
        }
    }

    protected void ResetCooldown() => _cooldown = IdleSeconds;

    protected abstract bool IsAllowedIn(Key cinematic);

    protected abstract bool TryShow();

    /// <summary>Called in every frame while the hint is visible.</summary>
    protected abstract void Move();

    protected abstract void Hide();

    protected override void OnOpening()
    {
        _isBlocked = false;
        // The first hint waits twice as long, 4 seconds with the default of 2.
        _cooldown = 2 * IdleSeconds;
        // A cinematic may already be running, and its start event came before the subscription
        // below.
        _isBlockedByCinematic = CinematicService.IsCinematicPlaying() && !IsAllowedIn(CinematicService.ActiveCinematic);
        On<CinematicStartedEvent>(OnCinematicStarted);
        On<ZoneCinematicFinishedEvent>(_ => _isBlockedByCinematic = false);
    }

    protected override void OnClosing() => SetBlock(true);

    private void OnCinematicStarted(CinematicStartedEvent started)
    {
        if (IsAllowedIn(started.Cinematic))
            return;
        Deactivate();
        _isBlockedByCinematic = true;
    }
}

/*
 * Turns each ActivateMovieStripesAction into the animator's Visible flag, so that the animator
 * moves the bars.
 */
namespace Pallmere.Game.Story;

/// <summary>The black bars above and below a cinematic.</summary>
public sealed class CinematicMovieStripesView : GameUiView
{
    private static readonly int VisibleHash = Animator.HashOf("Visible");

    [UiRef] public Animator Animator = null!;

    protected override void OnOpenedView() =>
        MessageHub.Subscribe<ActivateMovieStripesAction>(request => Animator.SetBool(VisibleHash, request.Activate), this);

    /// <summary>
    /// Resets the flag, because a view closed in the middle of a film gets no request to do so.
    /// </summary>
    protected override void OnClosed() => Animator.SetBool(VisibleHash, false);

    public readonly record struct ActivateMovieStripesAction(bool Activate) : IMessage;
}

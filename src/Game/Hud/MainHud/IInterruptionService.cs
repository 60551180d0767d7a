namespace Pallmere.Game.Hud;

/// <summary>Published when windows that had to wait may open.</summary>
public readonly record struct NewsSeenEvent : IMessage;

/// <summary>Knows when a window that opens by itself would disturb the player, and tells the HUD when it may open.</summary>
public interface IInterruptionService : IBaseService
{
    /// <summary>
    /// Whether the player is looking at newly unveiled ground or at something just finished, which no window may cover for a moment. Films
    /// have their own way to show it.
    /// </summary>
    bool IsShowingNews();

    /// <summary>Whether the player has just clicked, and may have the next click in mind already, or is reading a short text.</summary>
    bool IsPlayerBusy();

    /// <summary>
    /// Whether announcements have to wait, because a landmark has just grown, somebody has just spoken, or there was another announcement.
    /// </summary>
    bool IsKeepingQuiet();
    void KeepQuiet();

    /// <summary>
    /// Returns whether nothing at all may interrupt the player, because the story's feast is taking place or has only just ended.
    /// </summary>
    bool IsKeepingSilence();

    /// <summary>Called when an announcement opens, so that the next one has to wait.</summary>
    void Announce();

    /// <summary>Makes the HUD check again when announcements may come. A dialog can only delay this for a limited time.</summary>
    /// <param name="isAwaited">Whether an announcement is held back.</param>
    void AwaitQuiet(bool isAwaited);

    /// <summary>Makes the HUD check again as soon as the player isn't busy.</summary>
    void AwaitRest();
}

/*
 * Answers each review request with an error through the main thread's queue, so done isn't called
 * inside RequestReview and callers can fall back to a store page.
 */
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Game.Player;

/// <summary>A desktop has no such dialog.</summary>
public sealed class DesktopStoreReview : ConfiguredAsset, IStoreReview
{
    public void RequestReview(Action<string?> done) => MainThreadQueueService.QueueOnMainThread(() => done("StoreNotFound"));
}

/*
 * Keeps two handles of the same type, one for the friend who invited the player and one for the
 * friends whom the player invited, so that progress and results stay apart. Each call gives its
 * handle a new request and starts it if needed. Offline, the handle invents a friend.
 */
namespace Pallmere.Game.Server;

public sealed record FriendReferralGetInfoRequest() : ServerRequest("/pallmere/friendReferral/getReferrer");

public sealed record FriendReferralGetReferredInfoRequest(int ReferredPlayerId) : ServerRequest("/pallmere/friendReferral/getReferredInfo");

/// <summary>Requests the names and looks of the friend who invited the player, and of the friends whom the player has invited.</summary>
public sealed class FriendReferralModel(ServerModelContext context)
{
    private readonly FriendHandle _referrer = new(context);
    /// <summary>
    /// Serves the requests for all target players, one id at a time.
    /// </summary>
    private readonly FriendHandle _referred = new(context);

    public void RequestFriendReferralGetInfo(Action<FriendReferralInfo> onSuccess, Action<PallmereErrorCode>? onFail) =>
        _referrer.With(new FriendReferralGetInfoRequest()).RequestIfNeeded(onSuccess, onFail);

    public void RequestFriendReferralGetReferredInfo(
        int targetPlayerId, Action<FriendReferralInfo> onSuccess, Action<PallmereErrorCode>? onFail) =>
        _referred.With(new FriendReferralGetReferredInfoRequest(targetPlayerId)).RequestIfNeeded(onSuccess, onFail);

    public bool IsFriendReferralGetInfoInProgress() => _referrer.IsInProgress;

    /// <summary>
    /// Like the method above, this looks only at the request for the referrer.
    /// </summary>
    public bool IsGetFriendReferralInProgressDataAvailable() => _referrer.IsDataAvailable;

    public void ResetRequestHandles()
    {
        _referrer.Reset();
        _referred.Reset();
    }

    private sealed class FriendHandle(ServerModelContext context)
        : ServerOperationHandle<IServerRequest, FriendReferralInfo>(context, takesPushes: false)
    {
        /// <summary>
        /// The friend gets an invented name and a random look, whichever player was asked for.
        /// </summary>
        protected override FriendReferralInfo CreateDummyData() =>
            new(InventedRankings.Name(Luck.Dice), Context.InfoService.Player.Customization.GetRandomCustomization());
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using Pallmere.Backend.Network;
using Pallmere.TestServer;

namespace Pallmere.Play.Tests;

/// <summary>This part is used in tests with the test server.</summary>
public sealed partial class Player
{
    /// <summary>A field that may differ, because each side carries out the server's actions with its own clock.</summary>
    public const string TimeOfGifts = "lastEnergyConsumptionTimestamp";

    public bool IsOnline => _setup.Server != null;

    private bool IsSlow => _setup.Server?.Relay.Fault is { Delay: > 0 };

    public GameServer Server => _setup.Server ?? throw Failure("This play has no server.");

    /// <summary>
    /// Runs a script with a new server. It fails if the server has refused something and the script hasn't removed it from the list.
    /// </summary>
    public static void PlayOnline(Func<Player, IEnumerator> script, PlaySetup? setup = null, Action<GameServer>? arrange = null)
    {
        using var server = new GameServer();
        arrange?.Invoke(server);
        try
        {
            Play(script, (setup ?? new PlaySetup()) with { Server = server });
        }
        catch (PlayFailedException failure) when (server.World.Refusals.Count > 0)
        {
            throw new PlayFailedException($"{failure.Message}\nThe server refused {server.World.Refusals[0]}");
        }

        Assert.Empty(server.World.Refusals);
    }

    /// <summary>Waits until the server has all actions and no request is waiting.</summary>
    public IEnumerator UntilDelivered()
    {
        yield return Until(() =>
            !Services.ZoneActionQueueService.HasQueuedZoneActionsOrBatch() && !Services.ServerRequestService.HasQueuedServerRequests());
        yield return Robot.Frames(3);
    }

    /// <summary>Waits for the socket. Messages from the server only arrive from then on.</summary>
    public IEnumerator UntilConnected() => Until(() => Services.StompSocketService.IsConnectedToSocketServer);

    /// <summary>
    /// Lets all requests to a path fail until the next call, or none with null. Frames don't wait for slow answers.
    /// </summary>
    public void Disturb(Fault? fault, string path = "*")
    {
        if (fault == null)
            Server.Relay.Mend();
        else
            Server.Relay.Break(fault, path);
        Robot.WaitsForOtherThreads = !IsSlow;
    }

    /// <summary>Gives the server the game's state, after the test has changed it without an action.</summary>
    public void TellServer() => Server.Farm.Save = PallmereJsonConvert.SerializeObject(Zone.GetStateContainer());

    /// <summary>Asks for something that the server refuses.</summary>
    public IEnumerator BeRefused(string path, IEnumerator deed)
    {
        var notices = Listen<ShowNotificationTextEvent>();
        Server.FailNext(path, Fault.Answers(400, """{"errorCode":3}"""));
        yield return deed;
        yield return Until(() => notices.Exists(static notice => notice.Text == "Please try again later."));
    }

    /// <summary>
    /// Asks for something, but the answer is lost. The farm is then loaded again, is as the server has it, and shows what the request has
    /// brought.
    /// </summary>
    public IEnumerator LoseAnswer(string path, IEnumerator deed, string outcome = nameof(GenericPopupView), bool isDone = true)
    {
        var restarts = Listen<GameRestartedEvent>();
        var asked = Server.RequestsTo(path).Count;
        Server.FailNext(path, isDone ? Fault.CutAfterWork : Fault.CutBeforeWork);
        yield return deed;
        yield return Until(() => restarts.Count > 0);
        Assert.Equal(asked + 1, Server.RequestsTo(path).Count);
        yield return UntilOutcome(outcome);
    }

    /// <summary>Confirms the screen that tells what has come of a lost answer, and waits until the player can act.</summary>
    public IEnumerator UntilOutcome(string screen)
    {
        yield return See(screen, $"outcome-{screen}");
        yield return screen == nameof(RewardScreenView) ? ClaimRewards() : Click(Part<GenericPopupView>().GreenButton);
        yield return UntilPlayable();
        yield return UntilDelivered();
        AssertServerAgrees(apartFrom: TimeOfGifts);
    }

    /// <summary>Disconnects all sockets. Offline there are none.</summary>
    public void CutSockets() => _setup.Server?.Sockets.CutAll();

    /// <summary>Waits until the player can act, after a restart within the program or a lost connection.</summary>
    public IEnumerator UntilPlayable() => Until(() => CanAct, what: "the game to start");

    /// <param name="apartFrom">A pattern for the names of the members that may differ between the two states.</param>
    public void AssertServerAgrees([StringSyntax(StringSyntaxAttribute.Regex)] string apartFrom = "")
    {
        var members = $",?\"({apartFrom})\":[^,}}]+";
        var account = Server.Portal.Accounts.Single(account => account.Id == Services.NetworkService.SessionInfo!.AccountId);
        Assert.Equal(
            Regex.Replace(PallmereJsonConvert.SerializeObject(Zone.GetStateContainer()), members, ""),
            Regex.Replace(Server.World.FarmOf(account).Save, members, ""));
    }

    /// <summary>
    /// Waits until both sides have received everything that isn't held back. Frames are much faster than a socket, so the time in the game
    /// stands still.
    /// </summary>
    private void AwaitServer()
    {
        if (_setup.Server == null || !(Robot.WaitsForOtherThreads || IsSlow) || SpinWait.SpinUntil(IsQuiet, TimeSpan.FromMinutes(1)))
            return;

        var ours = string.Concat(WebsocketConnection.Traffic);
        var theirs = string.Concat(Server.Sockets.Traffic);
        throw Failure($"The game has counted the messages {ours}, the server {theirs}.");
    }

    private bool IsQuiet() => BackgroundWork.Running <= Server.Relay.Held
        && WebsocketConnection.Traffic.Order().SequenceEqual(Server.Sockets.Traffic.Order());
}

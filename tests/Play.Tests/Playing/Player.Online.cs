using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using Pallmere.Backend.Network;

namespace Pallmere.Play.Tests;

/// <summary>Steps of a play against the test server.</summary>
public sealed partial class Player
{
    /// <summary>Each side executes the server's actions by its own clock.</summary>
    public const string TimeOfGifts = "lastEnergyConsumptionTimestamp";

    public bool IsOnline => _setup.Server != null;

    public GameServer Server => _setup.Server ?? throw Failure("This play has no server.");

    /// <summary>Plays against a new server, and fails when that has refused anything that the script hasn't taken off its list.</summary>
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

    /// <summary>Until the server has all actions, and no request waits.</summary>
    public IEnumerator UntilDelivered()
    {
        yield return Until(() =>
            !Services.ZoneActionQueueService.HasQueuedZoneActionsOrBatch() && !Services.ServerRequestService.HasQueuedServerRequests());
        yield return Robot.Frames(3);
    }

    /// <summary>Only from then on do pushes arrive.</summary>
    public IEnumerator UntilConnected() => Until(() => Services.StompSocketService.IsConnectedToSocketServer);

    /// <summary>Offline there are none.</summary>
    public void CutSockets() => _setup.Server?.Sockets.CutAll();

    /// <summary>After a restart within the program, or a lost connection.</summary>
    public IEnumerator UntilPlayable() => Until(() => CanAct, what: "the game to start");

    /// <param name="apartFrom">A pattern for the names of the members that may differ in the two states.</param>
    public void AssertServerAgrees([StringSyntax(StringSyntaxAttribute.Regex)] string apartFrom = "")
    {
        var members = $",?\"({apartFrom})\":[^,}}]+";
        var account = Server.Portal.Accounts.Single(account => account.Id == Services.NetworkService.SessionInfo!.AccountId);
        Assert.Equal(
            Regex.Replace(PallmereJsonConvert.SerializeObject(Zone.GetStateContainer()), members, ""),
            Regex.Replace(Server.World.FarmOf(account).Save, members, ""));
    }

    /// <summary>Frames are far quicker than a socket: game time stands still until both ends have all that the other has sent.</summary>
    private void AwaitSockets()
    {
        if (_setup.Server == null || !Robot.WaitsForOtherThreads || SpinWait.SpinUntil(AreSocketsQuiet, TimeSpan.FromMinutes(1)))
            return;

        var (ours, theirs) = (string.Concat(WebsocketConnection.Traffic), string.Concat(Server.Sockets.Traffic));
        throw Failure($"The game has counted the messages {ours}, the server {theirs}.");
    }

    private bool AreSocketsQuiet() => WebsocketConnection.Traffic.Order().SequenceEqual(Server.Sockets.Traffic.Order());
}

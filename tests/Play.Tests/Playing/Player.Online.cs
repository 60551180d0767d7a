using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Pallmere.Play.Tests;

/// <summary>Steps of a play against the test server.</summary>
public sealed partial class Player
{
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

    /// <summary>For what comes over the socket: nothing announces that, so frames take their real time.</summary>
    public IEnumerator UntilArrived(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Robot.UntilArrived(condition, what);

    /// <summary>Only from then on do pushes arrive.</summary>
    public IEnumerator UntilConnected() => Robot.UntilArrived(() => Services.StompSocketService.IsConnectedToSocketServer);

    /// <summary>After a restart within the program, or a lost connection.</summary>
    public IEnumerator UntilPlayable() => Until(() => CanAct, what: "the game to start");

    /// <param name="apartFrom">A pattern for what may differ in the two states.</param>
    public void AssertServerAgrees([StringSyntax(StringSyntaxAttribute.Regex)] string apartFrom = "^")
    {
        var account = Server.Portal.Accounts.Single(account => account.Id == Services.NetworkService.SessionInfo!.AccountId);
        Assert.Equal(
            Regex.Replace(PallmereJsonConvert.SerializeObject(Zone.GetStateContainer()), apartFrom, ""),
            Regex.Replace(Server.World.FarmOf(account).Save, apartFrom, ""));
    }
}

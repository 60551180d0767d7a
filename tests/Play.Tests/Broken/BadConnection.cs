using Pallmere.TestServer;

namespace Pallmere.Play.Tests;

/// <summary>Lets the server go away and come back, answer late or never, and lose its answers.</summary>
internal sealed class BadConnection(Player player, Random random)
{
    private const int DeedsInOneState = 6;

    private static readonly (string Name, Fault? Fault)[] States =
    [
        ("all is well", null), ("the server is away", Fault.CutBeforeWork), ("the server is silent", Fault.Silence),
        ("answers are slow", Fault.Slow(3)), ("answers get lost", Fault.CutAfterWork),
    ];

    private bool _isDisturbed;

    /// <summary>Changes the connection now and then. Between two faults all is well for a while.</summary>
    /// <returns>What has changed, or null.</returns>
    public string? MayChange()
    {
        if (random.Next(DeedsInOneState) > 0)
            return null;
        var (name, fault) = States[_isDisturbed ? 0 : random.Next(1, States.Length)];
        _isDisturbed = fault != null;
        player.Disturb(fault);
        return name;
    }
}

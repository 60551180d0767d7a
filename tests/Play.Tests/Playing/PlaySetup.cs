namespace Pallmere.Play.Tests;

public sealed record PlaySetup
{
    /// <summary>What the device's clock shows at the first start: a Monday morning.</summary>
    public DateTime Date { get; init; } = new(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);

    /// <summary>False lets the script begin with the first frame, and not when the player can act.</summary>
    public bool WaitsForGame { get; init; } = true;

    /// <summary>Parts of the complaints that must come. For those of the start; later ones go to <see cref="Player.Expect"/>.</summary>
    public string[] Expected { get; init; } = [];
}

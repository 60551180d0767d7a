namespace Pallmere.Game.Server;

public readonly record struct Account(string? Username, string? Password)
{
    /// <summary>The text doesn't contain the password, because it may be logged.</summary>
    public override string ToString() => Username ?? "";
}

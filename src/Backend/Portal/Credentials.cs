namespace Pallmere.Backend.Portal;

/// <summary>What the secure store holds for one server.</summary>
public sealed class Credentials
{
    public string? Username { get; set; }

    public string? Password { get; set; }
}

namespace Pallmere.Game.Player;

/// <summary>The limits that all password fields share.</summary>
public sealed class PasswordConfig : ConfiguredAsset
{
    public required int MinLength { get; init; }

    public required int MaxLength { get; init; }
}

namespace Pallmere.Game.Player;

/// <summary>Defines the colours of a face. A feature with a transparent colour is left out.</summary>
public sealed class CharacterFaceConfig : CharacterConfig
{
    public Color NailColor { get; init; }

    public Color EyeShadowColor { get; init; }

    public Color LipsColor { get; init; }

    public Color MoustacheColor { get; init; }

    public Color WhiskersColor { get; init; }

    public Color GoateeColor { get; init; }

    public CharacterBodyPartColorSet On(Color skinTone, bool isFemale) =>
        isFemale ? new(skinTone, EyeShadowColor, LipsColor, NailColor) : new(skinTone, MoustacheColor, GoateeColor, WhiskersColor);
}

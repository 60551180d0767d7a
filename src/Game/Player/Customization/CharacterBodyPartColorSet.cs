namespace Pallmere.Game.Player;

/// <summary>The four colours with which the material of a body part is dyed.</summary>
public readonly record struct CharacterBodyPartColorSet(Color RedChannel, Color GreenChannel, Color BlueChannel, Color AlphaChannel)
{
    public static readonly ShaderProperty RedPropId = "_ColorR";
    public static readonly ShaderProperty GreenPropId = "_ColorG";
    public static readonly ShaderProperty BluePropId = "_ColorB";
    public static readonly ShaderProperty AlphaPropId = "_ColorA";

    public void ApplyTo(Material? material) => material?.Values
        .Set(RedPropId, RedChannel).Set(GreenPropId, GreenChannel).Set(BluePropId, BlueChannel).Set(AlphaPropId, AlphaChannel);
}

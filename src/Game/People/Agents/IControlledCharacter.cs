namespace Pallmere.Game.People;

/// <summary>The node of a character that moves it. Whoever spawns the character may choose who is in control.</summary>
public interface IControlledCharacter
{
    void SetControlLayer(IControlLayer controlLayer);
}

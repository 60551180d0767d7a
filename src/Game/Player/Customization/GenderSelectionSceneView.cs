namespace Pallmere.Game.Player;

/// <summary>Shows a woman and a man side by side, both with the player's look.</summary>
[Spare]
public sealed class GenderSelectionSceneView : Component
{
    [Install] public IInfoService InfoService = null!;

    public required CharacterCustomizationView FemaleCharacter { get; init; }

    public required CharacterCustomizationView MaleCharacter { get; init; }

    protected override void OnEnabled() => ApplyDefaultCustomizationSet();

    private void ApplyDefaultCustomizationSet()
    {
        var look = InfoService.Player.Customization.Customization;
        FemaleCharacter.ApplyCustomizationSet(look);
        MaleCharacter.ApplyCustomizationSet(look);
    }
}

namespace Pallmere.Design;

/// <summary>Declares every feature that the code names. Each one's own sheet says at which level it comes.</summary>
internal sealed class FeaturesSheet : ISheet
{
    public void Write()
    {
        Declare(
            KeysNamed(name => name.EndsWith("Feature") || name.EndsWith("FeatureUnlock")), ZoneArchetype.FeatureType, Group.UnlockFeature);
        FeaturesAt(1, QuestsFeature);
    }
}

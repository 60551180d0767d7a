namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Shows the texts for several keys.</summary>
public abstract class AbstractMultiLocalizationComponent : Component
{
    public abstract void UpdateComponent();

    protected override void OnCreated() => UpdateComponent();
}

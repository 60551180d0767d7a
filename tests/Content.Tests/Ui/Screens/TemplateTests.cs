namespace Pallmere.Content.Tests;

/// <summary>Every template of the game, without a change here when one is added.</summary>
public sealed class TemplateTests : IDisposable
{
    public void Dispose() => GameHost.Clear();

    [Fact]
    public void All_templates_are_sound()
    {
        TemplatePicture.OpenContent();
        var errors = UiTemplates.All.SelectMany(static template => template.Check()).ToList();
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }
}

/*
 * Checks that a template with a component whose [Install] field asks for an unregistered service
 * yields exactly one error, and that it names both the service and the component.
 */
namespace Pallmere.Game.Tests;

public sealed class UnboundServiceTests : ScreenStage
{
    [Fact]
    public void The_check_of_a_template_names_a_service_that_nobody_has()
    {
        var view = Write("""<Screen view="EmptyPopup"><Box component="NeedsDowser" /></Screen>""");
        var error = Assert.Single(UiTemplates.Find(view.Name)!.Check());
        Assert.Contains($"{typeof(Dowser)} in {typeof(NeedsDowser)} was not bound", error.ToString());
    }

    private sealed class Dowser;

    private sealed class NeedsDowser : Component
    {
        [Install] public Dowser Dowser = null!;
    }
}

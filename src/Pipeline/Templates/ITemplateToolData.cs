/*
 * Lets values check themselves and report problems under the given template.
 */
namespace Pallmere.Pipeline;

public interface ITemplateToolData
{
    void Validate(TemplateToolType template, TemplateToolValidationReport report);
}

using System.Reflection;
using System.Runtime.CompilerServices;
using Pallmere.Content.Startup;
using Pallmere.Game.Tests;
using Xunit.v3;

[assembly: ShippedKeys]

namespace Pallmere.Game.Tests;

/// <summary>
/// The names and kinds of keys are shared by the whole process. This attribute restores those of the game before each test.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class ShippedKeysAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest, IXunitTest test) => Load();

    [ModuleInitializer]
    internal static void Load()
    {
        GameEnum<Key>.Initialize(DesignDocuments.KeyNames);
        DesignDocuments.KeyMapping.Initialize();
    }
}

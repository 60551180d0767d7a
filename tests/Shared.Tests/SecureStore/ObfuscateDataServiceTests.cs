using Com.Tarvosk.Core.Frontend.ObfuscateData;
using Pallmere.Shared.NativeClasses;

namespace Pallmere.Shared.Tests.SecureStore;

public sealed class ObfuscateDataServiceTests : IDisposable
{
    private readonly TestFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Secrets_survive_a_restart_and_lie_encrypted_under_keys_of_their_owner()
    {
        DesktopClasses.Register();
        var store = new ObfuscateDataService();
        Assert.True(store.Save("token", "open sesame"));
        Assert.False(store.Save("token", null));
        TestFolder.Restart();

        Assert.True(new ObfuscateDataService().TryLoad("token", out var token));
        Assert.Equal("open sesame", token);

        var files = Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories);
        Assert.DoesNotContain(files, file => File.ReadAllText(file).Contains("sesame"));
        if (!OperatingSystem.IsWindows())
        {
            var keys = files.Where(file => file.EndsWith(".xml")).ToList();
            Assert.NotEmpty(keys);
            Assert.All(keys, key => Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key)));
        }

        Assert.True(store.Delete("token"));
        Assert.False(store.Delete("token"));
        Assert.False(store.TryLoad("token", out _));
    }
}

/*
 * Checks that a signed script assembly runs, that a relaunch replaces it, and that changed bytes
 * are refused. Each test first calls Run, which packs this very assembly with a signature, writes
 * the public key to the package folder and waits for the RunletManager. The scripts report through
 * the "script" event, whose first argument ends up in _heard.
 */
using System.Runtime.CompilerServices;
using Engine;
using Xunit;

namespace KX_Hotfix
{
    /// <summary>The tests' own assembly serves as the script assembly.</summary>
    public static class RLT_UIResponseClass
    {
        public static void Start() => App.EventManager.Fire("script", "Start");
        public static void InitUIManager() => App.EventManager.Fire("script", "InitUIManager");
        public static void OpenSettingUI() => throw new InvalidOperationException("broken");
    }
}

namespace LauncherTests
{
    public sealed class ScriptAssemblyTests : IDisposable
    {
        readonly GameRun _game = new();
        readonly List<object?> _heard = [];

        public void Dispose() => _game.Dispose();

        void Run(Func<byte[], byte[]> change)
        {
            var dll = File.ReadAllBytes(typeof(ScriptAssemblyTests).Assembly.Location);
            // The signature is made before change gets the bytes, so whatever change alters no
            // longer matches it.
            var (signature, publicKey) = HotfixDomain.Sign(dll, Path.Combine(_game.Folder, "private.pem"));
            var package = new SmallPackage();
            package.Add("runlet.u", "Runlet/KX_Hotfix.bytes", change(dll));
            package.Add("runlet.u", "Runlet/KX_Hotfix.sig.bytes", signature);
            var stored = package.Write(_game.Host.WritableFolder, "1.0.0");
            Directory.CreateDirectory(Path.Combine(_game.Host.PackageFolder, "Global"));
            File.WriteAllText(Path.Combine(_game.Host.PackageFolder, "Global", "HotfixKey.pem"), publicKey);
            // Must listen before the scripts run, or "Start" would be missed.
            App.EventManager.Add("script", args => _heard.Add(args[0]));

            App.GameResManager.Init(stored, "Android");
            App.RunletManager.Run();
            App.RunletManager.Invoke("InitUIManager"); // called before the assembly is there, so it waits
            // This wait also has to end when the assembly is refused, so being ready doesn't prove
            // that scripts were loaded.
            _game.Wait(() => App.RunletManager.IsReady);
        }

        [Fact]
        public void RunsWhatWeHaveSigned()
        {
            Run(dll => dll);
            // The order matters too: the call that had to wait comes after Start.
            Assert.Equal(["Start", "InitUIManager"], _heard);
            Assert.Empty(_game.Errors);
            App.RunletManager.Invoke("OpenSettingUI");
            Assert.Contains("broken", _game.Errors[0]); // an error in a script is only logged
            Assert.Contains("SettingUI.prefab", _game.Errors[1]); // then the game opens its own page, which this package lacks

            var first = App.AppDomain;
            App.RunletManager.Run(); // as after a relaunch
            _game.Wait(() => App.RunletManager.IsReady);
            Assert.NotSame(first, App.AppDomain);
            Assert.Equal(9, App.RLT_UIComponentTypes.Count);
        }

        /// <summary>If an assembly stayed in the memory after each relaunch, templates would be read more and more slowly.</summary>
        [Fact]
        public void TheOneBeforeLeavesTheMemory()
        {
            Run(dll => dll);
            var before = Forget();
            // Collects again on each try, since objects with finalizers can need more than one
            // pass before their memory is freed.
            _game.Wait(() =>
            {
                GC.Collect();
                GC.WaitForPendingFinalizers();
                return !before.IsAlive;
            });

            // Without inlining, references to the old domain end with this method's frame. In the
            // caller's frame they could keep it alive, and the wait would fail.
            [MethodImpl(MethodImplOptions.NoInlining)]
            WeakReference Forget()
            {
                // Taken before Run replaces the domain. A weak reference doesn't itself hold its
                // target in memory.
                WeakReference first = new(App.AppDomain);
                App.RunletManager.Run();
                _game.Wait(() => App.RunletManager.IsReady);
                return first;
            }
        }

        [Fact]
        public void RefusesWhatSomebodyElseHasTouched()
        {
            Run(dll =>
            {
                // Flips the lowest bit of the last byte, for example 0 to 1 or 1 to 0. The length
                // stays the same, so only the content differs from what was signed.
                dll[^1] ^= 1;
                return dll;
            });
            // Neither Start nor the waiting InitUIManager may have run.
            Assert.Empty(_heard);
            Assert.Contains("isn't signed by us", Assert.Single(_game.Errors));
        }
    }
}

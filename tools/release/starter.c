/* What a family double-clicks. It starts the program in the folder beside it. Where that isn't there, most likely somebody
   looks into the packed file without having unpacked it, and is told what to do. Whatever the program can say about its own
   faults, it says; this one waits, and speaks where it ends without having been able to: half a library, or none that it needs. */

#ifdef _WIN32

#include <wchar.h>
#include <windows.h>

static const wchar_t advice[] =
    L"ولوندرا هنوز باز نشده است.\n\n"
    L"۱. روی فایل فشردهٔ Velundra راست‌کلیک کنید و «Extract All…» را بزنید.\n"
    L"۲. در پوشه‌ای که باز می‌شود، روی Velundra دو بار کلیک کنید.\n\n"
    L"این فایل بدون پوشهٔ program کنارش کار نمی‌کند.";

static const wchar_t broken[] =
    L"ولوندرا ناگهان بسته شد.\n\n"
    L"لطفاً دوباره بازش کنید؛ چیزهایی که بچه به دست آورده محفوظ است.\n"
    L"اگر باز هم بسته شد، فایل فشرده را یک بار دیگر باز کنید (Extract All…).";

/* Windows ends a program by such numbers, or .NET does; 4 says that its own message failed. Whoever is ended by somebody else has others. */
static int has_crashed(DWORD code)
{
    return code == 4 || (code >= 0x80000000 && code != STATUS_CONTROL_C_EXIT && code != 0xFFFFFFFF);
}

int WINAPI wWinMain(HINSTANCE self, HINSTANCE none, wchar_t *arguments, int show)
{
    static wchar_t program[32768], line[32768];
    STARTUPINFOW start = {.cb = sizeof start};
    PROCESS_INFORMATION started;
    DWORD code = 1;

    GetModuleFileNameW(NULL, program, 32000);
    wcscpy(wcsrchr(program, L'\\') + 1, L"program\\Velundra.exe");
    if (GetFileAttributesW(program) == INVALID_FILE_ATTRIBUTES || wcslen(program) + wcslen(arguments) > 32000) {
        MessageBoxW(NULL, advice, L"Velundra", MB_ICONINFORMATION | MB_RTLREADING | MB_RIGHT | MB_SETFOREGROUND);
        return 1;
    }
    wcscat(wcscat(wcscat(wcscpy(line, L"\""), program), L"\" "), arguments);
    /* Asked how large the screen is, wine would load all that draws in three dimensions. Only wine reads this. */
    SetEnvironmentVariableW(L"WINE_D3D_CONFIG", L"renderer=no3d");
    if (GetStdHandle(STD_OUTPUT_HANDLE)) {
        start.dwFlags = STARTF_USESTDHANDLES;
        start.hStdInput = GetStdHandle(STD_INPUT_HANDLE);
        start.hStdOutput = GetStdHandle(STD_OUTPUT_HANDLE);
        start.hStdError = GetStdHandle(STD_ERROR_HANDLE);
    }
    if (!CreateProcessW(program, line, NULL, NULL, TRUE, 0, NULL, NULL, &start, &started)) {
        MessageBoxW(NULL, L"ویندوز برنامه را باز نکرد. شاید ضدویروس جلوی آن را گرفته است.", L"Velundra",
            MB_ICONERROR | MB_RTLREADING | MB_RIGHT | MB_SETFOREGROUND);
        return 1;
    }
    WaitForSingleObject(started.hProcess, INFINITE);
    GetExitCodeProcess(started.hProcess, &code);
    if (has_crashed(code))
        MessageBoxW(NULL, broken, L"Velundra", MB_ICONERROR | MB_RTLREADING | MB_RIGHT | MB_SETFOREGROUND);
    return (int)code;
}

#else

#include <errno.h>
#include <fcntl.h>
#include <signal.h>
#include <stdio.h>
#include <string.h>
#include <sys/prctl.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

static const char advice[] =
    "ولوندرا هنوز باز نشده است.\n\n"
    "فایل فشردهٔ Velundra را در یک پوشه باز کنید (Extract) و بعد Velundra را از همان پوشه اجرا کنید.\n"
    "این فایل بدون پوشهٔ program کنارش کار نمی‌کند.";

static const char broken[] =
    "ولوندرا باز نشد، یا ناگهان بسته شد.\n\n"
    "لطفاً دوباره بازش کنید؛ چیزهایی که بچه به دست آورده محفوظ است.\n"
    "اگر باز هم نشد، فایل فشرده را یک بار دیگر باز کنید (Extract). شاید هم سیستم قدیمی است و باید به‌روز شود.";

static pid_t program;

static void pass_on(int signal) { kill(program, signal); }

/* A memory stick doesn't keep which files are programs: whoever has brought the folder on one would be told to unpack it again, for ever. */
static void make_runnable(char *place, const char *name)
{
    strcpy(strrchr(place, '/') + 1, name);
    if (access(place, X_OK))
        chmod(place, 0755);
}

/* In whichever window for messages this desktop has. */
static int tell(const char *text, const char *latin)
{
    fprintf(stderr, "%s\n", text);
    execlp("zenity", "zenity", "--info", "--title=Velundra", "--no-wrap", "--text", text, NULL);
    execlp("kdialog", "kdialog", "--title", "Velundra", "--msgbox", text, NULL);
    execlp("notify-send", "notify-send", "Velundra", text, NULL);
    execlp("xmessage", "xmessage", "-center", latin, NULL);
    return 1;
}

/* By a fault of its own, or by the system, which found no way to start it: an old one says 1, half a program makes 126 or 127. Its own message has failed: 4.
   Whoever is ended by somebody else needs no message. */
static int has_crashed(int end)
{
    int by = WIFSIGNALED(end) ? WTERMSIG(end) : 0, code = WIFEXITED(end) ? WEXITSTATUS(end) : 0;

    return by == SIGSEGV || by == SIGBUS || by == SIGILL || by == SIGABRT || by == SIGFPE || by == SIGTRAP || by == SIGSYS
        || code == 1 || code == 4 || code >= 126;
}

int main(int count, char **arguments)
{
    char place[4096 + 32];
    ssize_t length = readlink("/proc/self/exe", place, 4096);
    pid_t self = getpid();
    int end = 0, spare;

    /* Some desktops start programs without anywhere to write to. The next file that was opened would take all that they say: the child's stars. */
    while ((spare = open("/dev/null", O_RDWR)) >= 0 && spare <= STDERR_FILENO) { }
    close(spare);
    place[length < 0 ? 0 : length] = 0;
    char *name = strrchr(place, '/');
    strcpy(name ? name + 1 : place, "program/Velundra");
    if (access(place, F_OK))
        return tell(advice, "Velundra: please extract the whole archive first.");
    make_runnable(place, "ffmpeg");
    make_runnable(place, "Velundra");
    arguments[0] = place;
    program = fork();
    if (program <= 0) {
        /* Whoever ends the one ends the other. */
        if (program == 0 && (prctl(PR_SET_PDEATHSIG, SIGKILL) || getppid() != self))
            return 1;
        execv(place, arguments);
        return 126;
    }
    signal(SIGTERM, pass_on);
    signal(SIGINT, pass_on);
    signal(SIGHUP, pass_on);
    while (waitpid(program, &end, 0) < 0 && errno == EINTR) { }
    /* Tools speak for themselves. */
    if (has_crashed(end) && !(count > 1 && arguments[1][0] == '-'))
        return tell(broken, "Velundra has not started, or has ended unexpectedly. Please start it again, or extract the archive once more.");
    return WIFEXITED(end) ? WEXITSTATUS(end) : 128 + WTERMSIG(end);
}

#endif
